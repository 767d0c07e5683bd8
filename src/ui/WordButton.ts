import { Button, type TextValue } from '../engine';

/** Pictures of the buttons with words, each with the outline colour of its text. */
export const EDGES: Partial<Record<string, number>> = {
  'btn_json.red': 0x6a2418,
  'btn_json.bronze': 0x5a3a1a,
  'btn_json.jade': 0x1c4a34,
};

const WORDS = {
  'btn_json.red': '确定 挑战 升级 购买 分解 立即完成 创建房间 更换军令',
  'btn_json.jade': '领取 兑换 接受 扫荡 出售 保存 收下 一键合成',
  'btn_json.bronze': '取消 关闭 刷新 更换 卸下 前往 去招募 赴宴 已领取 已申请',
};
/** Words that begin with "free" are on a button that gains something: 免费招募, 免费完成. */
const FREE = '免费';
const pictures = new Map(
  Object.entries(WORDS).flatMap(([picture, words]) => words.split(' ').map((word) => [word, picture])),
);

/**
 * A button whose word chooses its colour, so that a word has the same colour on all screens. With any other word the
 * button has the colour that its skin gave it.
 */
export class WordButton extends Button {
  private own = '';

  override get label(): string {
    return super.label;
  }
  override set label(value: TextValue) {
    super.label = value;
    this.own ||= this.icon;
    const picture = this.label.startsWith(FREE) ? 'btn_json.jade' : (pictures.get(this.label) ?? this.own);
    if (picture === this.icon) return;
    this.icon = picture;
    this.caption.strokeColor = EDGES[picture] ?? 0;
  }
}
