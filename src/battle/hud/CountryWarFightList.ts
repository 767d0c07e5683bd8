/*
 * Shows how a match between two servers stands, as a list of its fights under a heading for each
 * server. Everything is read from `CountryWarData`, and a change of its `midIdx`, the fight being
 * watched, draws list and headings anew. The cells compare their own `idx` with the same `midIdx`,
 * so it decides what is over, what is running and what is still to come.
 */
import { type CountryTeamVo, CountryWarData, type Fought } from '../../contest/serverwar/CountryWarData';
import { watch } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { Component, type Label, type Parts, type Picture } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRecords } from '../../ui/records';
import { CountryWarFightListSkin, CountryWarFightRenderSkin } from './matchSkins';

const COLOR = { over: 0x9a948c, now: 0xff5a48, ahead: 0xffffff, own: 0x00c6ff };
const MARK = { won: '248_json.248_23', lost: '248_json.248_28' };

export interface CountryWarFightRender extends Parts<typeof CountryWarFightRenderSkin> {}

/** A fight between players of two servers. */
export class CountryWarFightRender extends ListRenderer<CountryTeamVo> {
  static override readonly skin = CountryWarFightRenderSkin;

  protected override draw(fight: CountryTeamVo): void {
    this.bg.visible = fight.idx === CountryWarData.instance.midIdx;
    this.side(fight, fight.atk, this.icon0, this.idx0, this.name0, this.zdl0);
    this.side(fight, fight.def, this.icon1, this.idx1, this.name1, this.zdl1);
  }

  private side(
    { idx, winPid }: CountryTeamVo,
    fought: Fought | undefined,
    icon: Picture,
    number: Label,
    name: Label,
    power: Label,
  ): void {
    const { midIdx } = CountryWarData.instance;
    const role = CountryWarData.instance.getRole(fought?.pid);
    // With a `midIdx` of 3, fights 1 and 2 are over and show the mark of victory or defeat, 3 is
    // running, and 4 is ahead. The last two show their number instead of a mark.
    const isOver = idx < midIdx;
    const color = isOver ? COLOR.over : idx === midIdx ? COLOR.now : COLOR.ahead;
    const isOwn = !!role && Number(role.pid) === Number(RoleData.instance.pid);
    number.visible = !!fought && !isOver;
    icon.visible = isOver && !!role;
    name.visible = power.visible = !!role;
    // Ids are compared as numbers, so '12' and 12 are the same player. Without a role the mark
    // comes out as lost, but the icon is hidden then.
    icon.source = Number(role?.pid) === Number(winPid) ? MARK.won : MARK.lost;
    number.text = idx;
    name.text = role?.name ?? '';
    power.text = AutoUtil.getNumberStr(role?.fighting ?? 0);
    number.color = power.color = color;
    // The player's own name keeps its colour in all phases, while the number and the power beside
    // it follow the phase.
    name.color = isOwn ? COLOR.own : color;
  }
}

export interface CountryWarFightList extends Parts<typeof CountryWarFightListSkin> {}

/**
 * The fights before and after the one that is watched, with both servers. "3/10" beside a server means that the third
 * of its ten players is fighting.
 */
export class CountryWarFightList extends Component {
  static override readonly skin = CountryWarFightListSkin;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.list.cellClass = CountryWarFightRender;
    watch(this, CountryWarData.instance, 'midIdx', this.show);
  }

  show(): void {
    const war = CountryWarData.instance;
    showRecords(this.list, war.report5);
    const servers = war.getTeam(war.teamId);
    const fight = war.getNowTeamInfo();
    for (const [id, name, fought, ids, count] of [
      [servers?.atkCountryId, this.name0, fight?.atk, war.atkIds, this.num0],
      [servers?.defCountryId, this.name1, fight?.def, war.defIds, this.num1],
    ] as const) {
      const server = war.getCountryById(id);
      // An unknown server leaves the heading as it was.
      if (server) name.text = lang(1006504, server.id, server.name);
      // Without a fighter the id becomes NaN, which equals nothing, not even itself. The place is
      // then -1, and the count keeps its last text.
      const place = ids.findIndex((pid) => Number(pid) === Number(fought?.pid));
      if (place >= 0) count.text = `${place + 1}/${ids.length}`;
    }
  }
}
