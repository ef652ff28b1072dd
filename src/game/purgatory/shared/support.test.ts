/*
 * Plays the exchange of heroes between friends in a whole game that runs against a simulated
 * server. A test acts through the trial's support list or through taps, lets the game settle so
 * that the replies arrive, and then reads the loan, the line-up or the requests sent. List, saved
 * team and server each hold a part of the state, so two tests log in again to see whether the
 * parts still agree.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { lineups, mainLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { team, thisWeek } from '../../../../standin/areas/purgatory/infernal/trial.ts';
import { friends } from '../../../../standin/areas/social/friends.ts';
import { mailbox } from '../../../../standin/areas/social/mail.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { LineupEditor } from '../../lineup/draft/LineupEditor.ts';
import { infernalLineup } from '../infernal/lineup.ts';
import { inShowOrder, type SupportHero } from './SupportHero.ts';

/**
 * Saves a line-up without a friend's hero. With one in it, the trial sends its own request, 33366,
 * instead.
 */
const SAVE = 30604;

const trial = () => getInstance('LianYuTrialService');
const support = () => trial().support;

test('friends’ heroes: the borrowed one, who can be borrowed, who is too strong, each by power', () => {
  const hero = (power: number, isOverPower = false) => ({ power, isOverPower }) as SupportHero;
  const shown = inShowOrder(
    [hero(5), hero(9), hero(12, true), hero(7), hero(3), hero(20, true)],
    ({ power }) => power === 3,
  );
  // The borrowed hero leads although 3 is the least power; 20 and 12 come last although they are
  // the greatest, since they can't be borrowed.
  expect(shown.map(({ power }) => power)).toEqual([3, 9, 7, 5, 20, 12]);
});

test.each([
  ['the best who hasn’t', 1, false],
  ['whomever the player borrows meanwhile', 2, true],
])('a borrowed hero who has grown too strong makes room for %s', async (_, place, borrows) => {
  playServer();
  const game = await enterGame();
  const heroes = support().friendsHeroes();
  support().borrow(heroes[0]!);
  await game.settle();
  // The setting allows 110 percent of the power of the player's strongest hero.
  const strongest = { getPower: () => Math.ceil(heroes[1]!.power / 1.1) } as HeroInfo;
  // If the second hero has a power of 1000, the strongest own hero gets 910 and the limit becomes
  // 1001. The second then still fits, while the first, who is stronger, no longer does.
  const own = vi.spyOn(getInstance('HeroService'), 'getInfoByQuailty').mockReturnValue([strongest]);
  support().load();
  if (borrows) support().borrow(heroes[2]!);
  await game.settle();
  own.mockRestore();
  expect(support().loan?.hero.userId).toBe(heroes[place]!.heroInfo.userId);
  // One request is the first loan, the other either the automatic replacement or the player's own
  // choice. A third would mean that the replacement went out although the player had already
  // chosen.
  expect(game.asked(33362)).toHaveLength(2);
});

test('a borrowed hero joins the line-up, and goes when his friend does', async () => {
  const game = await enterGame();
  await game.open('LianYuTrialService');
  await game.tap('x_friendBtn');
  const tooStrong = support()
    .friendsHeroes()
    .find(({ isOverPower }) => isOverPower)!;
  support().borrow(tooStrong);
  await game.tap('选择');
  // The borrowed hero now heads the list, so `borrow` returns early, as it did for the one who is
  // too strong. Only the tap has sent a request.
  support().borrow(support().friendsHeroes()[0]!);
  await game.settle();
  expect(game.asked(33362)).toHaveLength(1);
  expect(support().getFriendSupportRed()).toBe(false);
  await game.closePopUp();

  await game.tap('x_challengeBtn');
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  const { hero } = support().loan!;
  expect(game.asked(33366)).toMatchObject([{ battleArray: expect.stringMatching(new RegExp(`^\\d:${hero.heroId}$`)) }]);
  await game.until(() => getInstance('FightControl').getFightService(33).isFighting, 'No fight begins', 60_000);
  const fielded = getInstance('FightControl').getFightService(33).heroManager.getHerosByCamp(0, false);
  expect(fielded.map(({ data }) => data.heroId)).toContain(hero.heroId);

  getInstance('FriendService').delFriend(hero.userId);
  // `take` replaces both the friends and the loan by what the reply holds. A hero who is gone
  // doesn't count as grown too strong, so nobody is borrowed in his place.
  support().load();
  await game.settle();
  expect([support().loan, support().friendsHeroes().length]).toEqual([undefined, 7]);
});

/** Saves a team of two of the player's heroes and `other`, who may be a friend's. */
async function save(game: Game, other: HeroInfo): Promise<void> {
  const { team, teams, pool } = new LineupEditor(infernalLineup);
  // Without the second condition the player's own `other` could stand in two slots.
  const own = pool.filter(({ isMy, heroId }) => isMy && heroId !== other.heroId);
  team.slots.clear();
  for (const [slot, hero] of [
    [1, own[0]!],
    [3, own[1]!],
    [5, other],
  ] as const)
    team.slots.set(slot, hero);
  await Promise.all([infernalLineup.save(teams), game.settle()]);
}
async function fieldFriendsHero(game: Game): Promise<HeroInfo> {
  support().borrow(support().friendsHeroes()[0]!);
  await game.settle();
  await save(game, support().loan!.hero);
  return support().loan!.hero;
}

test('a friend’s hero who was replaced stays away, also when the answer to that got lost', async () => {
  const game = await enterGame();
  const { heroId } = await fieldFriendsHero(game);
  expect(trial().team.heroIds()).toContain(heroId);
  game.cutNext(SAVE);
  await save(game, getInstance('HeroService').getHeroDataById1(503)!);
  // The lost reply would have emptied `battleArray`. Were "5:heroId" kept, slot 5 would still pass
  // for the friend's, and 503, who now stands there, would be missing from `ownIds`. The new login
  // has to clear it.
  await game.logInAgain();
  expect(trial().team.heroIds()).toEqual([expect.anything(), expect.anything(), 503]);
});

test('after a new login on a slow phone, the borrowed hero stands where he stood', async () => {
  const game = await enterGame();
  const { heroId } = await fieldFriendsHero(game);
  await game.logInAgain();
  support().load();
  await game.passFrame(100);
  expect(support().loan?.hero.heroId).toBe(heroId);
});

test('who has his namesake in the line-up is told so, and no fight begins until that is mended', async () => {
  // Slot 1 holds the player's own 103, slot 3 whichever hero is on loan. Borrowing 103 thus puts
  // him in the line-up twice, while 401 differs from 103 and lets the fight begin.
  const formationMsg = '1:103#3:401';
  const game = await enterGame({
    prepare(player) {
      lineups(player)[HeroDmblCMD.HEROFJYJSL] = { ...mainLineup(player), formationMsg };
      Object.assign(team.loan(player), { slot: 3, formationMsg });
      Object.assign(thisWeek(player), { run: { level: 13, hp: {}, buff: 0, offer: [], isChosen: false } });
    },
  });
  const borrow = async (heroId: number) => {
    support().borrow(
      support()
        .friendsHeroes()
        .find(({ heroInfo }) => heroInfo.heroId === heroId)!,
    );
    await game.settle();
  };
  await borrow(103);
  await game.sees('该英雄已在上阵阵容中，同名英雄不能同时上阵');
  trial().challenge();
  await game.sees('同一名英雄不能同时上阵两个');
  expect(game.asked(33367)).toEqual([]);
  await borrow(401);
  trial().challenge();
  await game.settle();
  expect(game.asked(33367)).toEqual([{ passId: 13 }]);
});

test('a lent hero is kept from conversion, until he is taken back', async () => {
  const game = await enterGame();
  const heroes = getInstance('HeroService');
  // This hero can be converted as long as he isn't lent; with any other, the `false` below would
  // prove nothing.
  const untrained = support()
    .lendable()
    .find(({ heroInfo }) => heroInfo.heroId === 503)!;
  expect(support().getMySupportRed()).toBe(true);
  support().lend(untrained);
  await game.settle();
  expect([support().lentHero()?.heroInfo.heroId, heroes.getHeroTransform(untrained.heroInfo)]).toEqual([503, false]);
  support().takeBack(untrained);
  await game.settle();
  expect([support().lentHero(), heroes.getHeroTransform(untrained.heroInfo)]).toEqual([undefined, true]);
});

test.each([
  ['friends who use the lent hero thank the player with friendship points, by mail', /^6:1:[1-9]/],
  ['whoever has no friends is thanked by nobody', undefined],
])('%s', async (_, thanks) => {
  const game = await enterGame({
    // Only the case without thanks empties the list of friends.
    prepare: (player) => void (thanks || Object.assign(friends(player), { friend: [] })),
  });
  support().lend(support().lendable()[0]!);
  await game.passTime(DAY);
  const letter = mailbox(game.player).mails.find(({ title }) => title === '炼狱试炼好友谢礼');
  if (thanks) expect(letter?.reward).toMatch(thanks);
  else expect(letter).toBeUndefined();
});
