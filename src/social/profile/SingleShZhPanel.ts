/*
 * Lets the player change the name, redeem a code and set two volumes. `childrenCreated` connects
 * the controls once, and `create` fills them from the current data. A rename passes local checks,
 * then a check of the price, then the text check, and only then goes out as an event. The new name
 * comes back as a change of `nickName` in `RoleData`, which `renamed` shows.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { checkText, readsOpenTexts } from '../../core/text/checkText';
import { lang } from '../../core/text/lang';
import { type Parts, Picture, type Slider } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { chooseHowMany } from '../../shop/buying';
import { Welfare4Event } from '../../tasks/welfare/WelfareEvents';
import { iconOf, thingsOf } from '../../ui/cells/things';
import { haveAndNeed, holdingOf } from '../../ui/holdings';
import { UIComponent } from '../../ui/managers/UIComponent';
import { SoundManager } from '../../ui/sound/SoundManager';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { SingleNameEvent } from './SingleRoleEvents';
import { SingleShZhPanelSkin } from './skins';

const [LONGEST, PRICE] = [186, 328];
/** The shop goods that pay for a new name. */
const NEW_NAME = 104;
const [SAME_NAME, NO_NAME, TOO_LONG, CHANGED] = [100189, 100186, 1001, 100190];

/** The width of a name: an ASCII character counts 1, any other character 2. */
const widthOf = (name: string) => [...name].reduce((sum, c) => sum + (c.charCodeAt(0) < 127 ? 1 : 2), 0);

/** The error code for a name that can't be used. */
function fault(name: string): number | undefined {
  // This test comes before the one for an empty name, so an unchanged name is reported as such
  // whatever it holds.
  if (name === RoleData.instance.nickName) return SAME_NAME;
  if (!name) return NO_NAME;
  // The limit is in widths, not characters. With a tuning of 6 it is 12: six Chinese characters or
  // twelve ASCII letters just fit, and six Chinese characters with one letter make 13, which is
  // too long.
  return widthOf(name) > 2 * tuning(LONGEST) ? TOO_LONG : undefined;
}

export interface SingleShZhPanel extends Parts<typeof SingleShZhPanelSkin> {}

/** The player's settings: name, gift codes and volumes. */
export class SingleShZhPanel extends UIComponent {
  static override readonly skin = SingleShZhPanelSkin;

  /**
   * One function for each slider that fits its golden bar to the thumb, kept so that `create` can
   * run them too.
   */
  private readonly fills: (() => void)[] = [];

  override childrenCreated(): void {
    super.childrenCreated();
    this.nameLb.maxLength = tuning(LONGEST);
    this.lb3.text = lang(1003944, tuning(LONGEST));
    this.btn.on('tap', this.rename, this);
    this.btn0.on('tap', this.exchange, this);
    this.follow(this.bgyinliang, 'bgVolume');
    this.follow(this.bgyinliang0, 'eftVolume');
    hear(this, RoleData.instance, 'nickName', this.renamed);
    watch(this, HongDianData.instance, 'update', this.showPrice);
  }

  override create(): void {
    this.nameLb.text = RoleData.instance.nickName;
    this.nameLb0.text = '';
    this.bgyinliang.value = SoundManager.instance.bgVolume;
    this.bgyinliang0.value = SoundManager.instance.eftVolume;
    // The bars are measured from the thumbs, so this has to follow the two lines that set the
    // values.
    for (const fill of this.fills) fill();
  }

  /**
   * Connects a slider with a volume. The bar left of the thumb is golden, and the volume changes when the player lets
   * go.
   */
  private follow(slider: Slider, volume: 'bgVolume' | 'eftVolume'): void {
    // Index 1 puts the bar above the slider's first child and below the later ones.
    const bar = slider.addChildAt(new Picture(), 1);
    bar.source = 'ui_json.barGold';
    const fill = () => {
      // With the thumb at 100 the bar is 120 wide. The lower bound of 1 keeps the width positive.
      Object.assign(bar, { x: 2, y: 13, width: Math.max(1, slider.thumb.x + 20), height: 14 });
    };
    this.fills.push(fill);
    slider.on('change', fill);
    slider.on('changeEnd', () => SoundManager.instance.saveVolume(volume, slider.value));
  }

  private get price() {
    // Only the first thing in the tuning text counts. Without one the price is undefined, which
    // both callers check.
    return thingsOf(tuningText(PRICE))[0];
  }

  private showPrice(): void {
    const { price } = this;
    if (!price) return;
    this.img.source = iconOf(price);
    this.cost.runs = haveAndNeed(price);
  }

  private rename(): void {
    const name = this.nameLb.text.trim();
    const { price } = this;
    const wrong = fault(name);
    // None of the error codes is 0, so a plain truth test is enough.
    if (wrong) {
      ErrorCode.addCode(wrong);
      return;
    }
    // A missing price is treated like too small a holding: the purchase opens and no event is
    // sent.
    if (!price || holdingOf(price) < Number(price.num)) {
      chooseHowMany(NEW_NAME);
      return;
    }
    // The event carries the text that the check hands back, not the one typed.
    checkText(name, (checked) => dispatch(new SingleNameEvent({ name: checked })), readsOpenTexts());
  }

  private exchange(): void {
    const code = this.nameLb0.text.trim();
    // An empty code is dropped without a message.
    if (code) dispatch(new Welfare4Event({ code }));
  }

  private renamed(): void {
    ErrorCode.addCode(CHANGED);
    // The field takes the stored name, which can differ from what was typed.
    this.nameLb.text = RoleData.instance.nickName;
  }
}
