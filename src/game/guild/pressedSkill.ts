/** Skills that explain themselves while a finger lies on them. */
import { MsgCMD } from '../../core/events.ts';
import { Message, type Received } from '../../core/Message.ts';
import { extractText } from '../../core/words.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { List } from '../../engine/List.ts';
import type { Node } from '../../engine/Node.ts';
import { whilePressed } from '../../ui/tools/hold.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import type { SkillTipRow } from '../hero/service/tipData.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    GUILD_BOSS_SKILL_DOWN: SkillTipRow;
  }
}

/** The badge of the first skill, whatever its `castType` is. */
const ORDINARY = 3;

/** A skill of a boss or a beast. */
export class GuildBossSkillItem extends sceneItem('Hero/HeroTipsItem')<SkillTipRow> {
  constructor() {
    super();
    whilePressed(
      this,
      () => Message.send(MsgCMD.GUILD_BOSS_SKILL_DOWN, this.data),
      () => Message.send(MsgCMD.GUILD_BOSS_SKILL_UP),
    );
  }
  override dataChange({ id, skill }: SkillTipRow): void {
    this.x_talent.visible = false;
    this.x_icon.skin = skill.icon;
    this.x_skillType.skin = `Hero/img_tips${id === 1 ? ORDINARY : skill.castType}.png`;
  }
}

const STRIP = { cell: 106, gap: { widest: 30, least: 4 }, widest: 656 } as const;
/** The strip if there are more cells than fit: half of the sixth is in sight, which shows that the strip goes on. */
const LONG_STRIP = { gap: 12, width: 640 } as const;

/** Shows skills as a strip that is as wide as its cells, in the middle of the list's parent. */
export function showSkills(list: List, skills: readonly SkillTipRow[]): void {
  const { cell, gap, widest } = STRIP;
  const room = Math.floor((widest - skills.length * cell) / (skills.length - 1));
  const isLong = room < gap.least;
  list.visible = skills.length > 0;
  list.spaceX = isLong ? LONG_STRIP.gap : Math.min(room, gap.widest);
  list.width = isLong ? LONG_STRIP.width : skills.length * (cell + list.spaceX) - list.spaceX;
  list.centerX = 0;
  EuiUtil.setListData(list, GuildBossSkillItem, skills);
}

/** The nodes of a `pressedSkill`. */
interface SkillBox {
  x_skillBox: Node;
  x_skillImg: Image;
  x_skillTxt: Label;
}
const LINE = 26;
const BESIDE = { width: 30, height: 17 } as const;

/** Call this in the `recvMsg` of a view that hears both skill events. Returns false if the event is another one. */
export function showPressedSkill(box: SkillBox, ...[event, data]: Received): boolean {
  if (event === MsgCMD.GUILD_BOSS_SKILL_DOWN) describeSkill(box, data.skill);
  else if (event === MsgCMD.GUILD_BOSS_SKILL_UP) hidePressedSkill(box);
  else return false;
  return true;
}

export function describeSkill(
  { x_skillBox, x_skillImg, x_skillTxt }: SkillBox,
  { name, text }: { name: string; text: string },
): void {
  x_skillTxt.text = `${name}：${extractText(text)}`;
  x_skillTxt.height = x_skillTxt.lineCount * LINE;
  x_skillImg.height = x_skillTxt.height + BESIDE.height;
  x_skillBox.visible = true;
}
export function hidePressedSkill({ x_skillBox, x_skillTxt }: SkillBox): void {
  x_skillBox.visible = false;
  x_skillTxt.text = '';
}
