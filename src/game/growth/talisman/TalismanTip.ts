/*
 * Fills a small panel from the talisman model it is given, without asking the player's own
 * service, so a rival's talisman can be shown just as well. Level, stars and attributes come from
 * the model, while the table row supplies one line for each skill that stars unlock.
 */
import { ParseData } from '../../../core/parse.ts';
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { showStars } from '../../common/stars.ts';
import { attributeLines } from '../attributes.ts';
import type { TalismanInfoModel } from './TalismanInfoModel.ts';

class SkillLine extends sceneItem('Talisman/TalismanSkillLine')<{ star: number; skillId: number; isNow: boolean }> {
  override dataChange({ star, skillId, isNow }: this['data']): void {
    this.x_need.text = fillIn(T.TALISMAN_STARS, [star]);
    this.x_text.text = extractText(Table.get('skillConfig', skillId)?.text);
    this.x_now.visible = isNow;
  }
}

/** A talisman of any player, with what its skill does at each star. */
export class TalismanTip extends smallPanel('Talisman/TalismanSkillTip')<TalismanInfoModel> {
  override initData(info: TalismanInfoModel): void {
    const { config } = info;
    this.x_icon.skin = config?.icon ?? '';
    this.x_name.text = `${config?.name ?? ''} ${info.talisman_lv}${T.JI}`;
    this.x_name.color = Contents.nameColour(info.quality);
    showStars(this.x_stars, info.talisman_star);
    showChanges(this.x_attList, attributeLines(info.attributesAfter()));
    // Each entry pairs a number of stars with a skill. The current line is found by the skill and
    // not by the stars: with entries at 3 and 5 stars, a talisman with 4 marks the first as long
    // as it has that skill.
    const lines = ParseData(config?.starSkill).map(([star = 0, skillId = 0]) => ({
      star,
      skillId,
      isNow: skillId === info.talisman_skill,
    }));
    EuiUtil.setListData(this.x_list, SkillLine, lines);
  }
}
registerView('TalismanTip', TalismanTip);
