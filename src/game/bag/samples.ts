/*
 * Gives each view of the bag an argument to be opened with, under the name of the view. The values
 * are functions, so the props and stacks are made when a test asks for them and not while this
 * module loads, and each call that builds an object gives a new one.
 */
import { makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { HeroDebrisInfo } from '../hero/shards/HeroDebrisInfo.ts';
import { PropsModule } from '../player/PropsModule.ts';
import { ArtifactDebrisInfo } from '../relic/ArtifactDebrisInfo.ts';
import { itemType } from './items/itemType.ts';
import { PropParsingTools } from './items/PropParsingTools.ts';

const prop = (id: number) => new PropsModule(id, 12);
/**
 * Entries are parted by # and read id:type:count, so the first is 500 of currency 1. The count
 * 3865000000 is more than a signed 32-bit number holds.
 */
const award = '1:1:500#2:1:3865000000#3:5:12#105:5:1#13:5:3#1:5:99999';

/** What the views of the bag are opened with in tests. */
export const samples: Samples = {
  ArtifactGongXi: () => 1,
  ArtifactTips: () => ({ artifactId: 1, isConfig: true, type: 1 }),
  HeroSkillTipsUi: () => ({ skillId: 1, skillLv: 1, heroId: 0, isConfig: true }),
  HeroAttPanelUi: () => ({ heroId: 106, isConfig: true }),
  HeroMemoryAttPanel: () => 1,
  HeroMemoryTips: () => 1,
  HeroTalentTips: () => ({ heroId: 106, isMax: true, isConfig: true }),
  HeroTips: () => ({ heroId: 106, isConfig: true }),
  PackChoosePropUi: () => prop(14),
  PackComposePropUi: () => prop(9),
  PackEquipTipUi: () => ({ equip: { equipId: 1 } }),
  PackHeroTipUi: () => new HeroDebrisInfo(106, 5),
  // Takes just the first entry of the award, 1:1:500.
  PackPropOrdinaryTip: () => ({ info: PropParsingTools.PropParsing(award)[0]!, type: 1 }),
  PackPropTipUi: () => prop(12),
  PackSeeOddsUi: () => ({ awardStr: award, type: 3 }),
  PackSourceUI: () => ({ id: 3, type: itemType.prop }),
  PackUi: () => 1,
  // The lowest quality for which the recycling panel asks this question.
  PackEquipRecoveryTipUi: () => 4,
  PackTalismanTipUi: () => new ArtifactDebrisInfo(1, 5),
  PackTitleTipUi: () => ({ info: prop(50), isPack: true }),
  PropGongXiUi: () => PropParsingTools.PropParsing(award),
  PublicExplainPanel: () => '一、每日可挑战三次。',
  // Unlike its neighbours, this one returns a view already made, with two arguments.
  TipMountUI: () => makeView('TipMountUI', true, { hxId: 1, mountId: 1, isS: false }),
  TipProp: () => ({ id: 2, type: itemType.currency }),
  TipSoul: () => ({ soulId: 0, isConfig: true, id: 1, isGet: 0 }),
};
