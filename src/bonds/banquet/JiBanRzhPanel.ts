/*
 * Shows two pages of entries and requests a page anew whenever it is opened. `turnTo` redraws the
 * tabs, empties the list and sends the request. The reply lands in `BanquetData.logs`, and the
 * `logupdate` signal then runs `draw`. The button on an entry closes the popup and visits the
 * person whom the entry names.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RecordDefinition } from '../../core/tables/RecordDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { BanquetData, type BanquetLog } from './BanquetData';
import { JiBanYhEvent6 } from './BanquetEvents';
import { type PopupTab, showTabs } from './JiBanRzhRender';
import { JiBanRzhPanelSkin, LogLineSkin } from './skins';
import { visit } from './visit';

const PAGES = [1008235, 1008236];
/** Id of entries about gifts. Their button has another label, because it leads back to the giver. */
const GIFT = 701;
const BACK = 1008232;
const THERE = 1008233;

export interface LogLine extends Parts<typeof LogLineSkin> {}

/** An entry in the guest book, with a button to the friend's banquet. */
export class LogLine extends ListRenderer<BanquetLog> {
  static override readonly skin = LogLineSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', () => {
      if (!this.vo) return;
      const { pid, params } = this.vo;
      JiBanRzhPanel.instance.close();
      // The first part of `params`, up to `#`, is the nickname: `Ann#5` gives `Ann`.
      visit({ pid, nickname: params.split('#')[0] ?? '' });
    });
  }

  protected override draw({ id, params, timeSec }: BanquetLog): void {
    const row = RecordDefinition.instance.getRecordVo(id);
    this.txt.html = row?.getTxt({ type: row.funid, state: row.type, timeSec, params }) ?? '';
    this.btn.label = lang(id === GIFT ? BACK : THERE);
  }
}

export interface JiBanRzhPanel extends Parts<typeof JiBanRzhPanelSkin> {}

/** The guest book: gifts from friends, and friends who had a banquet. */
export class JiBanRzhPanel extends Popup {
  static override readonly skin = JiBanRzhPanelSkin;

  static get instance(): JiBanRzhPanel {
    return only(JiBanRzhPanel);
  }

  constructor() {
    super();
    this.list.cellClass = LogLine;
    onRecordTap(this.list0, ({ idx, isSelected }: PopupTab) => {
      // A tap on the open tab is ignored, so it sends no second request.
      if (!isSelected) this.turnTo(idx);
    });
    hear(this, BanquetData.instance, 'logupdate', this.draw);
  }

  show(): void {
    this.open();
    this.turnTo(0);
  }

  private turnTo(page: number): void {
    showTabs(this.list0, PAGES, page);
    showRecords(this.list, []);
    // Hidden while the reply is awaited, so that the emptied list does not look like a final
    // result. `draw` hands `none` to `showRecords` once the entries are known.
    this.none.visible = false;
    dispatch(new JiBanYhEvent6({ type: page }));
  }

  private draw(): void {
    // Entries without a row in the table would have an empty text, so they are left out.
    const known = BanquetData.instance.logs.filter(({ id }) => RecordDefinition.instance.getRecordVo(id));
    showRecords(
      this.list,
      [...known].sort((a, b) => b.timeSec - a.timeSec),
      this.none,
    );
    // Returns to the top, where the newest entry is, in case the previous page was scrolled down.
    this.bar.scrollV = 0;
  }
}
