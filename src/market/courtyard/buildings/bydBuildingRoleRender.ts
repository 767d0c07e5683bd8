/*
 * Draws one slot with its guest, lock, two effects and a countdown. When the countdown ends it
 * calls `showGlow` again, so the glow and the colour of the time change without a new `draw`.
 */
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { frameOf } from '../../../ui/cells/things';
import { countdown } from '../../../ui/countdown';
import { tint } from '../../../ui/kit';
import { BackyardData } from '../BackyardData';
import { type Slot, SlotState } from '../bydRoleVo';
import { BackyardBuildingRoleRenderSkin } from './skins';

const DONE = 1009003;
const EMPTY_FRAME = 0;

export interface bydBuildingRoleRender extends Parts<typeof BackyardBuildingRoleRenderSkin> {}

/** A place of a service: its guest and the time left, or whether it can be opened. */
export class bydBuildingRoleRender extends ListRenderer<Slot> {
  static override readonly skin = BackyardBuildingRoleRenderSkin;

  protected override draw(slot: Slot): void {
    const { heroPid, endTime, typeStatus } = slot;
    // An id of 0 is not looked up. A hero who is not found is drawn like an empty slot.
    const hero = heroPid > 0 ? RoleData.instance.getHero(heroPid) : undefined;
    const isReady = typeStatus === SlotState.ready;
    this.bg.source = frameOf(hero?.quality ?? EMPTY_FRAME);
    this.pic.source = hero ? `${hero.pic}_png` : '';
    this.nameBg.visible = !!hero;
    this.picName.text = hero?.name;
    this.lock.visible = typeStatus === SlotState.locked;
    this.eft2.show(isReady ? 'huangdongsuo' : '');
    this.showGlow();
    // `endTime` is in seconds and is passed on in milliseconds, so 1700 becomes 1700000. Without a
    // hero the time is 0 and the closing text empty.
    countdown(this.countTime, hero ? endTime * 1000 : 0, {
      ended: hero ? DONE : '',
      onEnd: () => this.showGlow(),
    });
  }

  /** Glows when the guest is done, or when the place can be opened. */
  private showGlow(): void {
    const isDone = !!this.vo && BackyardData.instance.isDone(this.vo);
    this.eft1.show(isDone || this.vo?.typeStatus === SlotState.ready ? 'kelingfangxing' : '');
    this.countTime.color = isDone ? tint.good : tint.inkSoft;
  }
}
