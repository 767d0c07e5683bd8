import { watch } from '../../core/mvc/life';
import { type Band, bandAt } from '../../core/tables/HDRankRewardDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts, Words } from '../../engine';
import { type BillVo, PaiHangData } from '../../social/rankings/PaiHangData';
import { Popup } from '../popups/Popup';
import { showRecords } from '../records';
import { BandRow } from './BandRow';
import { BandPopupSkin } from './skins';

/** Height of the list with the player's own place below it, and without. */
const HEIGHT = { own: 570, alone: 736 };

export interface BandView {
  title: Words;
  note: Words;
  bands: readonly Band[];
  /**
   * The player's own rank, and the value by which they are ranked if the bands ask for it. It is read again whenever
   * a ranking comes.
   */
  own?(): Partial<Pick<BillVo, 'rank' | 'value'>> | undefined;
  /** Ranks beyond this one show as "2000+". */
  most?: number;
}

export interface BandPopup extends Parts<typeof BandPopupSkin> {}

/** Shows what the places in a ranking bring, and what the player would get now. */
export class BandPopup extends Popup {
  static override readonly skin = BandPopupSkin;

  static get instance(): BandPopup {
    return only(BandPopup);
  }

  private shown: BandView | undefined;

  constructor() {
    super();
    this.list.cellClass = BandRow;
  }

  protected override childrenCreated(): void {
    watch(this, PaiHangData.instance, 'update', this.showOwn);
  }

  show(view: BandView): void {
    this.shown = view;
    this.title.text = lang(view.title);
    this.note.text = lang(view.note);
    this.bar.height = view.own ? HEIGHT.own : HEIGHT.alone;
    this.bar.scrollV = 0;
    showRecords(
      this.list,
      view.bands.map(({ from, to, reward }) => ({ from, to, reward, most: view.most })),
    );
    this.open();
    this.showOwn();
  }

  private showOwn(): void {
    const { own, bands = [], most } = this.shown ?? {};
    this.mine.visible = !!own;
    if (!own) return;
    const { rank = 0, value } = own() ?? {};
    const { reward = '' } = bandAt(bands, rank, value) ?? {};
    this.own.data = { from: rank, to: rank, reward, most };
    this.nothing.visible = !reward;
  }
}
