/*
 * Fills the wear popup with the star worn in one place and the stars in the bag, and turns the
 * player's choice into events. `show` stores the hero and the place before it presents anything,
 * because the worn star, the options and both events are derived from these two fields. A choice
 * doesn't change the data here: it dispatches an event, and the popup is filled again when the
 * star data reports an update while it is open.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { WearPopup } from '../../ui/popups/WearPopup';
import type { WearOption } from '../../ui/popups/WearRow';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { LifeStarData } from './LifeStarData';
import type { LifeStarVo } from './LifeStarDefinition';
import { LifeStarOffEvent, LifeStarOnEvent } from './LifeStarEvents';
import { LifeStarTip } from './LifeStarTip';

const SAME_STAR = 1003416;

/** The popup where the player selects a star for one of a hero's six places. */
export class LifeStarWearPanel extends WearPopup {
  static get instance(): LifeStarWearPanel {
    return only(LifeStarWearPanel);
  }

  private hero = 0;
  private at = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    this.title.text = lang(1003415);
    hear(this, LifeStarData.instance, 'update', () => {
      if (this.isOpen) this.showAll(...this.options);
    });
  }

  show(hero: number, place: number): void {
    this.hero = hero;
    this.at = place;
    this.present(...this.options);
  }

  private get worn(): LifeStarVo | undefined {
    return LifeStarData.instance.wornAt(this.hero, this.at);
  }

  /**
   * Read anew at each access, so a refresh shows the current data.
   */
  private get options(): [current: WearOption | undefined, others: WearOption[]] {
    const { worn } = this;
    return [worn && this.optionOf(worn), LifeStarData.instance.bagList.map((star) => this.optionOf(star))];
  }

  private optionOf(star: LifeStarVo): WearOption {
    return {
      thing: star,
      power: star.getZdl(),
      attributes: star.getEffetAll(),
      wear: () => this.wear(star),
      explain: () => LifeStarTip.instance.show(star),
    };
  }

  /**
   * A type that the hero already has is refused, unless the star worn in this place has that type.
   * With type 3 worn here, another star of type 3 passes, because it replaces the first.
   */
  private wear(star: LifeStarVo): void {
    if (star.type !== this.worn?.type && LifeStarData.instance.hasSameType(this.hero, star.type)) {
      ErrorCode.addLanguage(SAME_STAR);
      return;
    }
    dispatch(new LifeStarOnEvent({ starPid: star.id, heroPid: this.hero, pose: this.at }));
    this.close();
  }

  protected takeOff(): void {
    const { worn, hero: heroPid, at: pose } = this;
    if (worn) dispatch(new LifeStarOffEvent({ starPid: worn.id, heroPid, pose }));
  }
}
