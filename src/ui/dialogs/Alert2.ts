import { WarData } from '../../battle/WarData';
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { LoginData } from '../../core/net/LoginData';
import { SocketService } from '../../core/net/SocketService';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { MovieClip } from '../anim/MovieClip';
import { Dialog } from './Dialog';
import { Alert2Skin } from './skins';

declare module '../../core/panels' {
  interface Panels {
    Alert2: Alert2;
  }
}

export interface Alert2 extends Parts<typeof Alert2Skin> {}

/** Says that the network is lost. Meanwhile the client tries to reconnect. */
export class Alert2 extends Dialog {
  static override readonly skin = Alert2Skin;

  static get instance(): Alert2 {
    return only(Alert2);
  }

  private spinner: MovieClip | undefined;

  protected override get hasScreen(): boolean {
    return false;
  }

  constructor() {
    super();
    this.sureBtn.on('tap', this.back, this);
    this.cancelBtn0.on('tap', this.leaveGame, this);
  }

  /** Type 0 shows the dialog. Any other type only dims the screen while the client reconnects. */
  show(type = 0): void {
    WarData.instance.warType = 0;
    SocketService.reconnects = 0;
    this.bg.alpha = type ? 0.35 : 0.62;
    this.body.visible = !type;
    this.spinner?.detach();
    if (type) this.showReconnecting();
    // Each attempt that fails shows the dialog again. It pops in only once.
    if (this.isOpen) this.putOnTop();
    else this.open();
  }

  private showReconnecting(): void {
    LoginData.instance.duanxianBol = true;
    SocketService.Chaangeupdate();
    this.spinner ??= new MovieClip('congliang');
    this.spinner.x = this.width / 2;
    this.spinner.y = this.height / 2 - 66;
    this.addChild(this.spinner);
    this.spinner.gotoAndPlay('daiji');
  }

  destroy(): void {
    LoginData.instance.duanxianBol = false;
    this.close();
  }

  override back(): void {
    this.destroy();
    Common.refresh();
  }

  private leaveGame(): void {
    this.destroy();
    Channel.startFun('getNativeFun', 'onBackPressedFail');
  }
}
