/*
 * Hooks the codex into the rest of the game as soon as it is loaded: its push, its place in the
 * city, its tabs, its red dots and its share of power. The services are looked up inside the
 * callbacks or passed by name, so these calls fetch none themselves.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';
import { leadTo } from '../../city/places.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { heroRedDots } from '../../hero/redDots.ts';

takePush(1000306, 'AtlasService');

leadTo(
  'codex',
  () => getInstance('ViewControl').addPanel('AtlasUiControl'),
  () => getInstance('AtlasService').red(),
);
offerTabs(
  'codex',
  { control: 'AtlasUiControl', btn: 'Atlas/list_tab1' },
  { control: 'AtlasSkinControl', btn: 'Atlas/list_tab2' },
  { control: 'ArtifactAtlasControl', btn: 'Atlas/list_tab3' },
);
offerTabs(
  'codexHero',
  { control: 'AtlasDetailsControl', btn: 'Atlas/hero_tab1' },
  { control: 'AtlasStoryControl', btn: 'Atlas/hero_tab2' },
);
offerTabs(
  'codexSkin',
  { control: 'AtlasSkinDetailsControl', btn: 'Atlas/skin_tab1' },
  { control: 'AtlasSkinStoryControl', btn: 'Atlas/skin_tab2' },
);
offerTabs('hero', { control: 'OwnHeroStoryControl', btn: 'Atlas/hero_tab2', place: 3 });

heroRedDots.story = ({ heroId }) => getInstance('AtlasService').getStoryRed(heroId);
// The bonus is asked for anew at each call, so skins activated later count. One record serves both
// lists.
sharePower('codex', () => {
  const bonus = getInstance('AtlasSkinService').getAtt();
  return { flat: [bonus], percent: [bonus] };
});
