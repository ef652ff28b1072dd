/*
 * Ties the heroes to the rest of the game as soon as it is loaded: server pushes, tabs, ways to
 * the screens and shares of a hero's power. The registered functions look up their services when
 * they are called, not while this code runs.
 */
import { MsgCMDCore } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { takePush } from '../../login/loginPushes.ts';
import { offerTabs } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { goTo, leadTo } from '../city/places.ts';
import { TO_HEROES } from './limits.ts';
import { shareOfSkins } from './power/heroAttributes.ts';
import { sharePower } from './power/shares.ts';

takePush(1000258, 'HeroService');
takePush(1100138, 'HeroService', 'addGeneralInfo');
takePush(1000315, 'HeroService', 'setRanks');
takePush(1000204, 'HeroDebrisService', 'init');
takePush(1000275, 'HeroSkinService');

Message.add(MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW, {
  recvMsg: () => getInstance('PowerUtil').countAtArrival(),
});

offerTabs(
  'hero',
  { control: 'HeroUpLvControl', btn: 'Hero/hero_tab1', place: 1 },
  { control: 'HeroStarControl', btn: 'Hero/hero_tab2', place: 2 },
);

leadTo(
  'heroes',
  () => getInstance('ViewControl').addPanel('HeroMainControl'),
  () => getInstance('HeroService').getRedPoint(),
);

addWay(TO_HEROES, () => goTo('heroes'));
/** Leads to the star-up screen, with the first hero who can gain stars. */
addWay(901, () => {
  // Without a hero who can gain a star, the way leads to the hero list instead of an empty errand.
  if (getInstance('HeroService').getSatrHeroId()) getInstance('ViewControl').addPanel('HeroStarControl');
  else goTo('heroes');
});

sharePower('talents', (hero) => ({ talents: hero.talentArr }));
sharePower('ascension', (hero) => {
  // Before his ascension a hero adds no share at all, so the getters below are asked only for
  // those who have one.
  if (!hero.getBXDengXian()) return undefined;
  return {
    flat: [hero.getBxConfig(), hero.getSoarConfig(), hero.getWorldConfig()],
    talents: [hero.getBXDXSkillId(), hero.getDXSkillId()],
  };
});
sharePower('skins', ({ heroId }) => {
  const skins = Table.findArrByObj('heroSkinConfig', { heroId });
  // Every activated skin of the hero counts, worn or not, so several of them add up.
  return shareOfSkins(skins.filter(({ id }) => getInstance('HeroSkinService').getIsActiv(id)));
});
