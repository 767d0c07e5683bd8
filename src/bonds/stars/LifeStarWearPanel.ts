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

/** Lets a hero wear a star in one of his six places. */
export class LifeStarWearPanel extends WearPopup {
  static get instance(): LifeStarWearPanel {
    return only(LifeStarWearPanel);
  }

  private hero = 0;
  private at = 0;
  private worn: LifeStarVo | undefined;

  override childrenCreated(): void {
    super.childrenCreated();
    this.title.text = lang(1003415);
  }

  show(hero: number, place: number): void {
    const stars = LifeStarData.instance;
    this.hero = hero;
    this.at = place;
    this.worn = stars.wornAt(hero, place);
    this.present(
      this.worn && this.optionOf(this.worn),
      stars.bagList.map((star) => this.optionOf(star)),
    );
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
