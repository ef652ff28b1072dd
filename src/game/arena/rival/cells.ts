/** The icons in the pop-ups about another player. A tap on one shows its details. */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { UserTalismanInfo } from '../../../schema/types.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import { TalismanInfoModel } from '../../growth/talisman/TalismanInfoModel.ts';
import { TalismanConfig } from '../../growth/talisman/tables.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { playerView } from '../../social/friend/FriendService.ts';
import type { HeroEntry } from './ArenaEmenyInfo1.ts';

const popUp = (panel: BaseSmallPanel): void => getInstance('ViewControl').addSmallPanel(panel);

/**
 * Shared by heroes and equipment: both show a picture with a level in the bottom right corner.
 * Subclasses call `show` from dataChange and add their own marks.
 */
abstract class LevelledIcon<Data> extends sceneItem('HeroDmbl/HeroIconIteam')<Data> {
  protected show(icon: string, level: number): void {
    this.x_icon.skin = icon;
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, level, FntCMD.PROP_WHITE, FntCMD.BOTTOM, FntCMD.RIGHT);
  }
}

/** A record that doesn't tell what a hero wears leaves out `equip`. Then a tap fetches his owner's record. */
type ListedHero = Pick<HeroEntry, 'hero'> & Partial<HeroEntry>;

export class ArenaHeroItem extends LevelledIcon<ListedHero> {
  /**
   * A list of the whole grid also has entries without a hero. Their cells hide, and `visible` is
   * set either way, so a hidden cell shows again once it gets a hero.
   */
  override dataChange({ hero, isSupport = false }: ListedHero): void {
    this.visible = hero !== undefined;
    if (!hero) return;
    const { heroId = 0, heroLv = 1, heroStar, skinId, godActivation = 0, godBXActivation = 0 } = hero;
    // The two activation values count as flags here: 0 or a missing value is off, 1 and above is
    // on.
    this.show(HeroConfig.getIcon(heroId, -1, heroStar, skinId, true, godActivation >= 1, godBXActivation >= 1), heroLv);
    this.x_support.visible = isSupport;
  }
  override touchTapHandler({ target }: Touch): void {
    const { hero, equip } = this.data;
    // The cell's data can lack a hero, so the tap checks this again before it reads the owner.
    if (target !== this.x_icon || !hero) return;
    // A record without an owner's id counts as the player's own.
    const ownerId = hero.userId || getInstance('UserDataModel').user_id;
    // An empty list still passes this test, so a hero who wears nothing opens at once. Only a
    // missing list leads to the fetch, which hands the hero on so that his details can follow.
    if (equip) popUp(makeView('ArenaOneHeroUi', { ...this.data, hero, equip }));
    else getInstance('FriendService').targetUser(ownerId, playerView.hero, hero);
  }
}

export class ArenaEquipItem extends LevelledIcon<EquipInfoModel> {
  override dataChange({ config, lv }: EquipInfoModel): void {
    // Equipment without a config row shows no picture and gets the frame of quality 0, but the
    // cell stays.
    this.show(config?.icon ?? '', lv);
    showQualityFrame(this.x_mcBox, config?.quality ?? 0);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_icon) popUp(makeView('PackEquipTipUi', { equip: this.data, isEnemy: false }));
  }
}

/**
 * Tells the two sorts of element apart in one list, since they share a cell but not a table.
 */
export const skillKind = { skill: 1, talent: 2 } as const;

export interface SkillElement {
  type: (typeof skillKind)[keyof typeof skillKind];
  /** The skill's id, or a talent's row. */
  skillId: number;
  /**
   * Always 0 for a talent; a skill needs it to find its row.
   */
  skillLv: number;
  heroId: number;
  /** The hero's talents, joined by "#". */
  hero_talent: string;
}

export class ArenaSkillItemUi extends sceneItem('Arena/ArenaTalisItem')<SkillElement> {
  override dataChange({ type, skillId, skillLv: lv }: SkillElement): void {
    const isTalent = type === skillKind.talent;
    // A talent is found by its row id alone. A skill has a row for each level, so the id and the
    // level are both needed: skill 12 at level 3 matches only the row with skillId 12 and lv 3.
    const row = isTalent ? Table.get('talentConfig', skillId) : Table.findByObj('skillConfig', { skillId, lv });
    this.x_icon.skin = row?.icon ?? '';
    this.x_talent.visible = isTalent;
  }
  override touchTapHandler({ target }: Touch): void {
    const { type, skillId, skillLv, heroId, hero_talent } = this.data;
    // The details of both kinds are asked for by hero, so an element with hero id 0 ignores the
    // tap.
    if (target !== this.x_icon || !heroId) return;
    if (type === skillKind.skill) popUp(makeView('HeroSkillTipsUi', { skillId, heroId, skillLv, isConfig: true }));
    else popUp(makeView('HeroTalentTips', { heroId, isMax: false, isConfig: true, hero_talent }));
  }
}

export class ArenaTalisItemUi extends sceneItem('Arena/ArenaTalisItem')<UserTalismanInfo> {
  override dataChange({ talismanId }: UserTalismanInfo): void {
    this.x_icon.skin = TalismanConfig.getCircleIcon(talismanId);
  }
  override touchTapHandler({ target }: Touch): void {
    // The list holds plain server records, so the model that the tip takes is built at the tap.
    if (target === this.x_icon) popUp(makeView('TalismanTip', new TalismanInfoModel(this.data)));
  }
}
