import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import { YewaiRenderSkin } from './mineSkin';
import { YewaiData, type YewaiDiggingsInfo } from './YewaiData';
import { oreOf, YewaiDefinition, type YewaiVo } from './YewaiDefinition';

export interface MineRender<T> extends ListRenderer<T>, Parts<typeof YewaiRenderSkin> {}

/** A mine on the map, with its miner. */
export abstract class MineRender<T> extends ListRenderer<T> {
  static override readonly skin = YewaiRenderSkin;

  /** Whether the miner looks to the left. */
  set mirrored(value: boolean) {
    this.role.mirrored = value;
    this.role.x = value ? 136 : 76;
    this.ore.x = value ? 6 : 88;
  }

  protected override clear(): void {
    this.visible = this.vo !== undefined;
  }

  protected show({ place, name }: Readonly<YewaiVo>, owner: string): void {
    this.role.show(`kuanggong${place}`);
    this.role.repeat('gongji');
    this.ore.source = oreOf(place);
    this.nameLb.text = name;
    this.ownerLb.text = owner;
    fitText(this.ownerLb, 17, 12);
  }
}

/** Another player's mine. */
export class YewaiRender extends MineRender<YewaiDiggingsInfo> {
  protected override draw({ type, roleBaseInfoDto }: YewaiDiggingsInfo): void {
    this.show(YewaiDefinition.instance.row(type), roleBaseInfoDto.nickname ?? '');
  }
}

/** The player's own mine, with the time left or the yield. */
export class YewaiMainRender extends MineRender<Readonly<YewaiVo>> {
  /** Runs when the mine is finished while the player sees it. */
  ended: (() => void) | undefined;

  protected override draw(mine: Readonly<YewaiVo>): void {
    const { endTime, reward } = YewaiData.instance;
    this.show(mine, lang(1002825));
    this.ownerLb.color = tint.gain;
    this.halo.visible = true;
    this.chest.visible = !!reward;
    countdown(this.timeLb, endTime, {
      before: 1002811,
      ended: 1002805,
      endedAlone: true,
      onEnd: () => this.ended?.(),
    });
  }
}
