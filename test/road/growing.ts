/** Habits by which the beginner gets stronger. */
import { getInstance } from '../../src/core/registry.ts';
import { callsNewHero } from '../../src/game/bag/pack/order.ts';
import { goTo } from '../../src/game/city/places.ts';
import { canPay } from '../../src/game/common/cost.ts';
import type { HeroInfo } from '../../src/game/hero/HeroInfo.ts';
import { upType } from '../../src/game/hero/record/HeroLevels.ts';
import { leadFeature } from '../../src/game/lead/features.ts';
import { holdsTickets, ONE, paymentFor, TEN, ticketsFor } from '../../src/game/recruit/draw/prices.ts';
import { recruitKind } from '../../src/game/recruit/hero/kinds.ts';
import { itemType, MINUTE } from '../../standin/area.ts';
import { benched, favourites, type Habits, TEAM, thing } from './habit.ts';
import { buy } from './shopping.ts';

const FIRST_MOUNT = 1;
const FIRST_TALISMAN = `1:${itemType.talisman}`;
/**
 * A function, so the setting is looked up when a habit runs and not while the module loads.
 */
const resetPrice = (): string => getInstance('GameConfigControl').getVal('hero_reset_cost');

/** The favourite hero with the lowest level, and what his next level takes. */
export function nextInTraining() {
  // On a tie the earlier favourite stays: levels 5, 3, 3 give the second. At least one favourite
  // is needed, because `reduce` without a start value throws on an empty list.
  const hero = favourites().reduce((low, it) => (it.getLv() < low.getLv() ? it : low));
  return { hero, step: hero.getUpCost()! };
}

function train(hero: HeroInfo): void {
  const heroes = getInstance('HeroService');
  // Where a break is needed, it takes the place of the level-up, so one call is one step either
  // way.
  if (hero.getUpCost()?.type === upType.needsBreak) heroes.heroBreakHandle(hero.heroId);
  else heroes.heroUpLvHandle(hero.heroId);
}

export const growing: Habits = {
  recruiting: {
    command: 31001,
    async does(he) {
      const altar = getInstance('RecruitService');
      for (const draw of ['senior', 'ordinary', 'friendship'] as const) {
        const kind = recruitKind[draw];
        if (altar.isFree(kind)) await he.does(() => altar.recruit(kind, ONE, false));
        // Tens go before ones, so single draws only use up the tickets that are too few for a
        // batch of ten.
        for (const batch of [TEN, ONE] as const)
          await he.doesAll(
            () => holdsTickets(ticketsFor(draw, batch)),
            () => altar.recruit(kind, batch, false),
          );
      }
      // He saves his ingots for ten senior recruits at once.
      await he.doesAll(
        () => canPay(paymentFor('senior', TEN, false).cost),
        () => {
          // The tap on 确定 confirms this call. Its promise is returned, so that `does` waits for
          // the tap before it lets time pass.
          altar.recruit(recruitKind.senior, TEN, false);
          return he.taps('确定');
        },
      );
      const shards = getInstance('HeroDebrisService');
      await he.doesAll(
        () => shards.debrisArr.find(callsNewHero),
        (it) => shards.debrisCompound(it.hero_debris_id),
      );
    },
  },
  rebirth: {
    feature: 27,
    command: 30108,
    async does(he) {
      const heroes = getInstance('HeroService');
      // The price is checked again for each hero, so the habit ends when he can't pay any more,
      // even with heroes left on the bench.
      const retired = () => benched().find((hero) => hero.getIsRemove() && canPay(resetPrice()));
      await he.doesAll(retired, ({ heroId }) => {
        heroes.beReborn(heroId);
        return he.taps('确定');
      });
    },
  },
  forge: {
    feature: 18,
    command: 20503,
    async does(he) {
      const smithy = getInstance('EquipForgingService');
      const isShort = (slot: number) =>
        getInstance('EquipService').equipArr.filter(({ type }) => type === slot).length < TEAM;
      // Looked up again after each piece made, so a slot drops out once `equipArr` holds `TEAM`
      // pieces of it.
      const needed = () => smithy.getArrByClassLv(1).find((it) => isShort(it.smConfig.type) && smithy.canSmith(it));
      await he.doesAll(needed, async ({ smConfig }) => {
        smithy.select = smConfig.smithingId;
        // Its result isn't used; the call stands between the choice of the recipe and the forging
        // for its effect on the service.
        smithy.getCostIngredients();
        await he.does(() => smithy.forging(1));
        // The forging takes time, so a minute passes before the piece is fetched.
        await he.game.passFrame(MINUTE);
        smithy.receive();
      });
    },
  },
  dressing: {
    feature: 8,
    command: 20106,
    async does(he) {
      const equipment = getInstance('EquipService');
      // The bench undresses first, so that its pieces are free when the favourites dress below.
      for (const { heroId } of benched().filter((hero) => hero.getIsDressEquip())) {
        // `oneKeyNoDress` takes no hero, so this selection has to come before it.
        getInstance('HeroService').setSelectHeroId(heroId);
        await he.does(() => equipment.oneKeyNoDress());
      }
      await he.doesAll(
        () => favourites().find((hero) => equipment.onekeyRed(hero)),
        ({ heroId }) => {
          getInstance('HeroService').setSelectHeroId(heroId);
          equipment.oneKeyDress();
        },
      );
    },
  },
  'equipment levels': {
    feature: 72,
    command: 20102,
    async does(he) {
      const equipment = getInstance('EquipService');
      // Each favourite takes all the levels he can before the next has his turn.
      for (const hero of favourites()) {
        const ready = () => equipment.getArrByHero(hero).find((piece) => equipment.equipLvRed(piece));
        await he.doesAll(ready, (piece) => equipment.upLv(piece, hero.heroId));
      }
    },
  },
  realm: {
    feature: leadFeature.realm,
    command: 30302,
    async does(he) {
      const realm = getInstance('LeadRealmService');
      // Goes round again only if the last round raised the realm. From realm 3, `lv` becomes 3; a
      // break to 4 allows another round, and without one 3 < 3 ends the loop. A red point that
      // stays lit can't keep it running.
      for (let lv = 0; lv < realm.getRealmLv() && realm.getRedPoint(); ) {
        lv = realm.getRealmLv();
        for (const task of realm.getTaskData()) await he.does(() => realm.overTask(task));
        if (realm.getBreakRedPoint()) await he.does(() => realm.realmBreak());
      }
      const gift = () => realm.getAwardData().find(({ id, lv }) => realm.getAwardRedPoint(id, lv));
      await he.doesAll(gift, (row) => realm.drwaAward(row));
    },
  },
  title: {
    feature: 33,
    command: 33098,
    async does(he) {
      const titles = getInstance('LeadingTitleService');
      for (const { id } of titles.getShow().filter((it) => titles.getIdRed(it))) {
        await he.does(() => titles.titleInto(id));
        await he.does(() => titles.dress(id));
      }
    },
  },
  cultivation: {
    feature: leadFeature.tree,
    command: 33162,
    async does(he) {
      const tree = getInstance('LeadingRoleService');
      const ready = () => tree.roleInfoArr.find((method) => !method.readEnd && tree.getUpdateRed(method));
      // `next` is needed only for an active method, and `ready` has left out those that are at
      // their end.
      await he.doesAll(ready, ({ id, isActive, next }) =>
        isActive ? tree.getIconXiuLian(next!.lv, id) : tree.getIconActivation(id),
      );
    },
  },
  affinity: {
    feature: 69,
    command: 33595,
    isOnce: true,
    async does(he) {
      await buy(he, thing.gift);
      goTo('affinity');
      await he.taps('heroCard', 'x_btn');
    },
  },
  talisman: {
    feature: 37,
    command: 30208,
    isOnce: true,
    async does(he) {
      if (!he.game.holds(FIRST_TALISMAN)) return;
      goTo('lead');
      await he.taps('x_skillBtn', '佩戴', '保存');
    },
  },
  mount: {
    feature: 23,
    command: 30904,
    async does(he) {
      const stable = getInstance('MountService');
      const mount = stable.getById(FIRST_MOUNT);
      // Nothing happens without the mount or when he rides one already, so the single level-up
      // below comes only in a run that also makes him ride.
      if (!mount || stable.getMountRideId()) return;
      await he.does(() => stable.ride(FIRST_MOUNT));
      await he.does(() => stable.upLv(mount));
    },
  },
  'hero levels': {
    command: 30101,
    does: (he) =>
      he.doesAll(
        () => canPay(nextInTraining().step.cost),
        () => train(nextInTraining().hero),
      ),
  },
};
