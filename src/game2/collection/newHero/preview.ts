/** The ascension skills of a hero whom the player may not own yet, only to look at. */
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { AscensionStep, SkillChoices } from '../../../game/hero/ascension/pages.ts';
import { type SkillChoice, showTalentChoices, showTalentRow } from '../../../game/hero/ascension/talentChoices.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

interface Preview {
  /** Ids of talents, joined by "#". */
  skill: string;
  type: AscensionStep;
}

/**
 * Shows the talents of one ascension step as icons. A tap on any of the icons opens the same list
 * with all the talents, not only the one tapped.
 */
export class NewCardTastPanel extends smallPanel('Game2/NewCardTast/NewCardTastPanel')<Preview> {
  override initData({ skill, type }: Preview): void {
    // An empty string is not parsed and gives no talents. An id without a row in talentConfig is
    // dropped: "9001#9002" leaves one talent if only 9002 has a row.
    const talentArr = (skill ? ParseData1(skill) : []).flatMap((id) => Table.get('talentConfig', id) ?? []);
    const openList = () =>
      getInstance('ViewControl').addSmallPanel(makeView('NewCardTastSkillTip', { talentArr, type }));
    showTalentChoices(this, { talentArr, type });
    for (const icon of family(this, 'x_skillIcon')) onTap(icon, openList);
  }
}
registerView('NewCardTastPanel', NewCardTastPanel);

/**
 * Borrows the row in which talents are chosen elsewhere. The button and the selection mark are
 * hidden after showTalentRow has filled the row, so nothing it does to them can show here.
 */
class NewCardTastSkillItem extends sceneItem('HeroDengXian/DengXianSkillItem')<SkillChoice> {
  override dataChange(choice: SkillChoice): void {
    showTalentRow(this, choice);
    this.x_btn.visible = this.x_select.visible = false;
  }
}

/**
 * The talents arrive as rows already looked up. Each is paired with the step, because a list row
 * gets only its own entry and needs both.
 */
export class NewCardTastSkillTip extends smallPanel('HeroDengXian/DengXianSkSePanel')<SkillChoices> {
  override initData({ talentArr, type }: SkillChoices): void {
    const choices = talentArr.map((talent) => ({ type, talent }));
    this.x_title.text = T.SKILLLOOK;
    EuiUtil.setListData(this.x_list, NewCardTastSkillItem, choices);
  }
}
registerView('NewCardTastSkillTip', NewCardTastSkillTip);
