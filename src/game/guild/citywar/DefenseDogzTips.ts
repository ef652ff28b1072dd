/*
 * Shows one guild beast, filled once in initData from the beast that the panel is given. Presses
 * on its skills arrive later as messages, which addViewHandler subscribes to and recvMsg passes on
 * unchanged to showPressedSkill.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { attributeKind } from '../beast/attributes.ts';
import type { GuildDogzInfo } from '../beast/GuildDogzInfo.ts';
import { showPressedSkill, showSkills } from '../pressedSkill.ts';

/** A beast of the guild: how strong it is, and what it can do. */
export class DefenseDogzTips extends smallPanel('Defense/DefenseDogzTips')<GuildDogzInfo> {
  override initData(beast: GuildDogzInfo): void {
    this.x_name.text = spaced(beast.config.name);
    this.x_icon.skin = beast.config.icon;
    this.x_lv.text = beast.lv + T.JI;
    this.x_fntRunTime.rushFntHBox(this.x_powerBox, beast.getPower(false), FntCMD.POWER);
    const attributes = beast.getAttShow(attributeKind.main);
    for (const [i, label] of family(this, 'x_att').entries()) {
      // The labels set the number of rows: with three labels and two attributes, the third label
      // gets a lone space instead of "undefined", and attributes beyond the labels aren't shown.
      const [name = '', now = ''] = attributes[i] ?? [];
      label.text = `${name} ${now}`;
    }
    showSkills(this.x_skillList, beast.getSkillsShow());
  }
  override addViewHandler(): void {
    // Both halves of a press are needed, as recvMsg gets only what is subscribed here.
    this.addMessage(MsgCMD.GUILD_BOSS_SKILL_DOWN);
    this.addMessage(MsgCMD.GUILD_BOSS_SKILL_UP);
  }
  override recvMsg(...received: Received): void {
    showPressedSkill(this, ...received);
  }
}
registerView('DefenseDogzTips', DefenseDogzTips);
