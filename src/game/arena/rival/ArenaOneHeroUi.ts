/*
 * Shows one hero's level, power, four attributes, skills and equipment. Callers may pass raw
 * server records or ready models; initData turns both into HeroInfo and EquipInfoModel before it
 * fills the view. Attributes that come with the hero take precedence, and the power is then worked
 * out from them, so both figures describe the same state. Without them everything comes from the
 * HeroInfo.
 */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { AttributeInfo, EquipInfo } from '../../../schema/types.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';
import type { HeroData } from '../../hero/record/HeroState.ts';
import { ArenaEquipItem, ArenaSkillItemUi, type SkillElement, skillKind } from './cells.ts';

export interface ShownHero {
  hero: HeroData | HeroInfo;
  /** The equipment that the hero wears. */
  equip: readonly (EquipInfo | EquipInfoModel)[];
  /** The hero's attributes. If left out, the client computes them from his record. */
  heroAtt?: AttributeInfo | undefined;
  isSupport?: boolean;
}

/**
 * The refresh must come before the hero is returned, since initData reads his power and attributes
 * straight away.
 */
function computed(record: HeroData): HeroInfo {
  const hero = new HeroInfo(record);
  hero.refreshPower();
  return hero;
}

/**
 * Learnt skills come first, then talents. A talent has no level of its own here, so it gets 0.
 * Each element also carries its hero's id and talent string, because the cell's tap needs them and
 * sees nothing but its own element.
 */
function skillsOf(hero: HeroInfo): SkillElement[] {
  const owner = { heroId: hero.heroId, hero_talent: hero.hero_talent };
  const skills = hero.getLearntSkills().map(({ skillId, lv }) => ({ type: skillKind.skill, skillId, skillLv: lv }));
  const talents = hero.talentArr.map((skillId) => ({ type: skillKind.talent, skillId, skillLv: 0 }));
  return [...skills, ...talents].map((it) => ({ ...it, ...owner }));
}

/** The details of a hero of any player. */
export class ArenaOneHeroUi extends smallPanel('Arena/ArenaOneHero')<ShownHero> {
  override initData({ hero: given, equip, heroAtt, isSupport = false }: ShownHero): void {
    // A HeroInfo is shown with the numbers it holds; only a raw record is computed here.
    const hero = given instanceof HeroInfo ? given : computed(given);
    const { hp, atk, def, sp } = heroAtt ?? hero;
    // Taking hero.power although `heroAtt` was given would put a power beside attributes that it
    // wasn't counted from.
    const power = heroAtt ? getInstance('PowerUtil').getPower(heroAtt) : hero.power;
    const pieces = equip.map((it) => (it instanceof EquipInfoModel ? it : new EquipInfoModel(it)));
    this.x_icon.skin = hero.getIcon(false);
    this.x_support.visible = isSupport;
    this.x_name.text = hero.getName();
    this.x_name.color = Contents.nameColour(hero.getQuality());
    this.x_level.text = fillIn(T.RIVAL_HERO_LEVEL, [hero.getLv(), hero.getBreakLv()]);
    this.x_fntRunTime.rushFntHBox(this.x_powerBox, digitalConversion(power, true), FntCMD.POWER);
    // Attributes can have fractions, which are cut off: 1200.7 and 85.2 show as 1200 and 85 on two
    // lines.
    this.x_att1.text = [hp, atk].map(Math.floor).join('\n');
    this.x_att2.text = [def, sp].map(Math.floor).join('\n');
    EuiUtil.setListData(this.x_skillList, ArenaSkillItemUi, skillsOf(hero));
    EuiUtil.setListData(this.x_equipList, ArenaEquipItem, pieces);
  }
}
registerView('ArenaOneHeroUi', ArenaOneHeroUi);
