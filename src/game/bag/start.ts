import { getInstance } from '../../core/registry.ts';
import { leadTo } from '../city/places.ts';
import './gains/ArtifactGongXi.ts';
import './gains/MaterilDataManager.ts';
import './gains/PropGongXiUi.ts';
import './heroTips/HeroMemoryTips.ts';
import './heroTips/HeroTips.ts';
import './icon/PublicExplainPanel.ts';
import './icon/PublicIconUi.ts';
import './items/ItemLooks.ts';
import './pack/PackService.ts';
import './pack/PackUi.ts';
import './pack/controls.ts';
import './pack/recycle/ArtifactRecover.ts';
import './pack/recycle/PackEquipRecoveryTipUi.ts';
import './pack/recycle/PackEquipRecoveryUi.ts';
import './sources/PackSourceUI.ts';
import './tips/ArtifactTips.ts';
import './tips/PackEquipTipUi.ts';
import './tips/PackHeroTipUi.ts';
import './tips/PackPropOrdinaryTip.ts';
import './tips/PackPropTipUi.ts';
import './tips/PackSeeOddsUi.ts';
import './tips/PackTalismanTipUi.ts';
import './tips/PackTitleTipUi.ts';
import './tips/TipMountUI.ts';
import './use/PackChoosePropUi.ts';
import './use/PackComposePropUi.ts';

leadTo(
  'bag',
  () => getInstance('PackService').intoPackView(),
  () => getInstance('PackService').allRed(),
);
