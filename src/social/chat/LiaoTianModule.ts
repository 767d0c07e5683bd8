/*
 * Builds the tabs of the chat window and keeps them in step with the guild and with unread private
 * lines. Changes in HongDianData redraw the dot, and changes in CountryData may move the player
 * out of the guild's tab.
 */
import { hear } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { CountryData } from '../../guild/CountryData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { addOrnament } from '../../ui/anim/ornament';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Module } from '../../ui/window/Module';
import type { TabRender } from '../../ui/window/TabRender';
import { LiaoTianPanel1, LiaoTianPanel2, LiaoTianPanel3, LiaoTianPanel4, LiaoTianPanel5 } from './channels';
import { LiaoTianData } from './LiaoTianData';
import { Channel } from './openChat';

const NO_GUILD = 100298;

/**
 * Not a plain test: it also shows the message that explains the refusal. The listener in
 * childrenCreated therefore reads addGhBol directly and moves the player without a message.
 */
function hasNoGuild(): boolean {
  const { addGhBol } = CountryData.instance;
  if (addGhBol) ErrorCode.addCode(NO_GUILD);
  return addGhBol;
}

/** The chat window with its channels. It lies above all other windows. */
export class LiaoTianModule extends Module {
  protected override background = 'room_tea_jpg';

  constructor() {
    super();
    // showDots uses Channel.private as an index into the tab cells, so the order of these entries
    // must agree with the numbers in Channel.
    this.dataList = [
      { idx: Channel.world, txt: 1003605, page: () => LiaoTianPanel1 },
      { idx: Channel.guild, txt: 1003626, fun: Fun.guild, refuse: hasNoGuild, page: () => LiaoTianPanel2 },
      { idx: Channel.private, txt: 1003606, page: () => LiaoTianPanel3 },
      { idx: Channel.market, txt: 1003633, fun: Fun.market, page: () => LiaoTianPanel5 },
      { idx: Channel.system, txt: 1003607, page: () => LiaoTianPanel4 },
    ];
    this.topUi.title.source = 'wz_json.97';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
    hear(this, HongDianData.instance, 'update', this.showDots);
    // The guild may remove the player while its channel is open.
    hear(this, CountryData.instance, 'update', () => {
      if (this.tab === Channel.guild && CountryData.instance.addGhBol) this.goTo(Channel.world);
    });
  }

  override showPanel(): void {
    LiaoTianData.instance.bol = true;
    this.showDots();
  }

  private showDots(): void {
    const talks = (this.tabList.cells as readonly TabRender[])[Channel.private];
    // With unread lines the dot shows on the world's tab, for example, but not while the private
    // tab itself is open.
    talks?.show(LiaoTianData.instance.singleBol && this.tab !== Channel.private);
  }
}
