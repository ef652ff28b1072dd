/** The cells of the level-up screen. */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { BreakRow } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import type { SkillEntry, TalentEntry } from '../record/HeroSkills.ts';

type Entry = SkillEntry<HeroInfo> | TalentEntry<HeroInfo>;

/**
 * The nodes that chip and list item have in common, so that showSkill can fill either.
 */
interface SkillNodes {
  x_icon: Image;
  x_mask: Image;
  x_name: Label;
  x_lv: Label;
}

/** The level of a skill or talent, or what unlocks it. */
function stateOf(entry: Entry): string {
  const { info: hero, isUnlock } = entry;
  // Type 2 marks a talent. One that unlocks at 5 reads as 5 with the star and unlock words while
  // locked, and as Lv.3 once unlocked at talent level 3.
  if (entry.type === 2) return isUnlock ? `Lv.${hero.getTalentLv()}` : `${entry.unlockLv}${T.XING}${T.UNLOCK}`;
  // The same number serves both cases: the current level of an unlocked skill, or the hero level
  // named as the condition of a locked one.
  const lv = hero.getSkillLvById(entry.skill.skillId);
  return isUnlock ? `Lv.${lv}` : `${lv}${T.JI}${T.UNLOCK}`;
}

function tipOf(entry: Entry) {
  const { heroId } = entry.info;
  if (entry.type === 2) return makeView('HeroTalentTips', { heroId, isConfig: false, isMax: false });
  const { skillId } = entry.skill;
  return makeView('HeroSkillTipsUi', {
    skillId,
    heroId,
    skillLv: entry.info.getSkillLvBySkillId(skillId),
    isConfig: false,
  });
}

function showSkill(cell: SkillNodes, entry: Entry): void {
  Object.assign(cell.x_icon, { skin: entry.skill.icon, gray: !entry.isUnlock });
  cell.x_mask.visible = !entry.isUnlock;
  cell.x_name.text = entry.skill.name;
  cell.x_lv.text = stateOf(entry);
  // The tap is bound anew for each entry a cell receives. The tip is made only when tapped, so it
  // shows the skill level of that moment.
  onTap(cell.x_icon, () => getInstance('ViewControl').addSmallPanel(tipOf(entry)));
}

export class HeroSkillChip extends sceneItem('Hero/HeroSkillChip')<Entry> {
  override dataChange(entry: Entry): void {
    showSkill(this, entry);
  }
}

export class HeroSkillItem extends sceneItem('Hero/HeroSkillItem')<Entry> {
  override dataChange(entry: Entry): void {
    showSkill(this, entry);
    this.x_talent.visible = entry.type === 2;
  }
}

/** The level cap of a breakthrough. */
export class HeroBreakItemUi extends sceneItem('Hero/HeroBreakItem')<BreakRow> {
  override dataChange({ heroLv, progressLv }: BreakRow): void {
    // Each `#colour:text#` part sets one number in its own colour: first the breakthrough level,
    // then the hero level it allows.
    this.x_breaDes.markup = getHtmlText(
      `${T.HERO_UPLV_LAB4}#8ee88f:${progressLv}#${T.JI} ${T.HERO_LV_CAP}#ffe9a6:${heroLv}`,
    );
  }
}
