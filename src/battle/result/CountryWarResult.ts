import { CountryWarData } from '../../contest/serverwar/CountryWarData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { SoundManager } from '../../ui/sound/SoundManager';
import { CountryWarResultSkin } from '../hud/matchSkins';
import { exitWar } from '../leaving';

/** There are pictures for up to this many enemies beaten in a row. */
const MOST = 8;
const SECONDS = 3;

export interface CountryWarResult extends Parts<typeof CountryWarResultSkin> {}

/** The winner of a fight between servers. The panel closes by itself, and the next fight begins. */
export class CountryWarResult extends UIComponent {
  static override readonly skin = CountryWarResultSkin;

  private isLeaving = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.exitBtn.on('tap', this.exit, this);
  }

  override create(): void {
    super.create();
    this.isLeaving = false;
    this.mc.show();
    this.mc.show('arenaResult');
    SoundManager.instance.play('win_mp3');
    this.showWinner();
    this.count(SECONDS);
  }

  private showWinner(): void {
    const war = CountryWarData.instance;
    const fight = war.getNowTeamInfo();
    const winner = war.getRole(fight?.winPid);
    if (!fight || !winner) return;
    this.role.show(AutoUtil.getMovieClipStr(winner.picture));
    this.nameLb.text = winner.name;
    const server = war.getCountryById(winner.countryId);
    this.note1.text = server ? lang(1006504, server.id, server.name) + lang(1006554) : '';
    const fought = [fight.atk, fight.def].find((side) => Number(side?.pid) === Number(winner.pid));
    if (!fought) return;
    this.kill.source = `103_json.103_${Math.min(MOST, fought.killNum)}`;
    this.hurt.text = fought.dmg;
  }

  private count(seconds: number): void {
    this.cdLb.text = seconds;
    later(this, 1000, () => {
      if (seconds > 0) this.count(seconds - 1);
      else this.exit();
    });
  }

  /**
   * Goes on to the next fight, or leaves. The panel stays until that has loaded, so that nobody sees an empty field.
   */
  private exit(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    if (CountryWarData.instance.nextWar()) return;
    Common.popUp.hidePopUp(Constants.POP_ID_COUNTRY_WARRESULT);
    exitWar();
  }
}
