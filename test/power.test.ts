/** Every way to grow raises the player's power at once, and all screens and the fight agree on it. */
import { expect, test } from 'vitest';
import { digitalConversion } from '../src/core/numberFormats.ts';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { Table } from '../src/core/Table.ts';
import { type Attributes, allA } from '../src/game/battle/core/FightNpcInfo.ts';
import { leadOfFighters, type UnitSetup, unitsOfFighters } from '../src/game/battle/core/setup.ts';
import { FightCMD } from '../src/game/battle/FightCMD.ts';
import { rulebook } from '../src/game/battle/FightUtils.ts';
import { FightBuilder } from '../src/game/battle/sides.ts';
import { HeroDmblCMD } from '../src/game/common/HeroDmblCMD.ts';
import { SUPPORT_POSITION, UNIVERSAL_SHARD } from '../src/game/hero/limits.ts';
import { countOf, type GrowthStep, growthStep, shardCosts } from '../src/game/hero/record/stepCosts.ts';
import { mainLineup } from '../src/game/lineup/modes/owned.ts';
import { writeSeats } from '../src/game/lineup/record.ts';
import { canActivate } from '../src/game/player/frames/ornament.ts';
import type { ArenaFightMsgInfo, BackFightHeroInfo, Replies } from '../src/schema/types.ts';
import { grant, itemType, rowsOf } from '../standin/area.ts';
import { WAVES } from '../standin/areas/activity/ids.ts';
import { playFight } from '../standin/areas/battle/fights.ts';
import { event } from '../standin/areas/battleevents/waves.ts';
import { stagedTrial } from '../standin/areas/daily/staged.ts';
import { realm } from '../standin/areas/lead/realm.ts';
import { lineups, noLineup } from '../standin/areas/lineup/lineups.ts';
import { partId } from '../standin/areas/machine/rows.ts';
import { camp as campTrial } from '../standin/areas/purgatory/camp/trial.ts';
import { thisWeek } from '../standin/areas/purgatory/infernal/trial.ts';
import { campTowers } from '../standin/areas/tower/camps.ts';
import { nightmareTower } from '../standin/areas/tower/nightmare.ts';
import { mapNow, round } from '../standin/areas/treasuredungeon/dungeon.ts';
import { answers } from '../standin/server/areas.ts';
import { booksOf } from '../standin/server/books.ts';
import { Player } from '../standin/server/players.ts';
import { readRecord, writeRecord } from '../tools/schema/server.ts';
import { differences } from './support/books.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { digitsIn } from './support/finder.ts';

/** Some of the veteran's heroes. All but the last are deployed. */
const [NOVICE, STRONGEST, ASCENDING, MORTAL, IN_RESERVE] = [101, 102, 105, 205, 106];

const LAUNCHED_MACHINE = 1;

/**
 * These are functions because nothing exists before the game is entered, and because each deed
 * must see what the deeds before it have left.
 */
const heroes = () => getInstance('HeroService');
const hero = (heroId: number) => heroes().getHeroDataById1(heroId)!;
const playerPower = () => getInstance('PowerUtil').getPlayerPower();
const weapon = () => getInstance('EquipService').getArrByHero(hero(NOVICE))[0]!;
/**
 * Looks up what the novice wears at this moment, so the level goes to the relic that the deed
 * before has given him.
 */
const relic = () => getInstance('ArtifactService').getArtifactInfo(hero(NOVICE).getArtifact())!;
const child = () => getInstance('ZiNvService').getZiNvById(1)!;
const mount = () => getInstance('MountService').mountArr[0]!;
const talisman = () => getInstance('TalismanService').talismanArr[0]!;
const wornStar = (siteId: number) => getInstance2('HuanYuXingPanService').getXingChenEquipBySiteId(siteId)!;
/**
 * Site 1 has its star already, while this one is taken from those that could still be worn at the
 * given site.
 */
const spareStar = (siteId: number) => getInstance2('HuanYuXingPanService').getBattleArr({ siteId, type: 1 })[0]!;

function step(heroId: number, kind: GrowthStep): void {
  // The choice is kept in the service. What an earlier step had left there would otherwise count
  // towards this one.
  heroes().clearSelectStuff();
  for (const cost of shardCosts(hero(heroId).getStepRow(kind)!, heroId)) {
    // Every cost is paid in universal shards, whatever shards it asks for; enrich hands out enough
    // of them. The arrId tells which cost the shards are for.
    const shards = { arrId: cost.arrId, id: UNIVERSAL_SHARD, type: itemType.prop, num: countOf(cost) };
    getInstance('HeroDebrisService').choose(shards);
  }
  heroes().heroStarHandle(heroId, kind);
}

/** Ways to grow, played in this order with the novice selected. */
const deeds: Record<string, () => unknown> = {
  breakthrough: () => heroes().heroBreakHandle(NOVICE),
  level: () => heroes().heroUpLvHandle(NOVICE),
  star: () => step(NOVICE, growthStep.star),
  'half-immortality': () => step(MORTAL, growthStep.halfImmortal),
  soaring: () => step(ASCENDING, growthStep.soar),
  'world level': () => step(STRONGEST, growthStep.world),
  skin: () => {
    const skins = getInstance('HeroSkinService');
    // Takes the first skin for which getOneRed holds. If the tables or the veteran change so that
    // none is left, find returns undefined and the deed throws. Many deeds below choose in this
    // way.
    skins.openSkin(Table.getAll('heroSkinConfig').find((it) => skins.getOneRed(it))!.id);
  },
  equipment: () => getInstance('EquipService').oneKeyDress(),
  'equipment level': () => getInstance('EquipService').upLv(weapon()),
  'divine weapon': () => {
    const equipment = getInstance('EquipService');
    // Only some pieces have a classConfig, so the strongest hero's first piece with one is used,
    // for both calls.
    const piece = equipment.getArrByHero(hero(STRONGEST)).find(({ classConfig }) => classConfig)!;
    equipment.classOneKey(piece.classConfig!.cost, piece.id);
    equipment.classUp(piece, STRONGEST);
  },
  relic: () => {
    const relics = getInstance('ArtifactService');
    relics.changeArtifact(relics.getArtifactArr().find((it) => !it.getIsDress())!, NOVICE, 0);
  },
  'relic level': () => getInstance('ArtifactService').autoUpLv(relic(), 1),
  'exclusive artifact': () => getInstance('ExclusiveArtifactService').getBuild(hero(STRONGEST)),
  'war souls': () => getInstance('SoulService').autoDress(hero(MORTAL)),
  'war soul level': () =>
    getInstance('SoulService').soulUpLv(getInstance('SoulService').getArrByHero(hero(MORTAL))[0]!),
  hall: () => {
    const hall = getInstance('GodOfWarService');
    hall.upInto(NOVICE, hall.getAllCao()[1]!);
  },
  'talisman level': () => getInstance('TalismanService').upLv(talisman()),
  'talisman star': () => getInstance('TalismanService').upStar(talisman()),
  'child level': () => getInstance('ZiNvService').upgrade(child()),
  'child star': () => getInstance('ZiNvService').risingStar(child()),
  'child equipment': () => getInstance2('ZiNvEquipService').oneKeyDressZiNvEquip(child()),
  enlightenment: () => getInstance2('WuDaoService').upLv(),
  'mount level': () => getInstance('MountService').upLv(mount()),
  'mount star': () => getInstance('MountService').upStar(mount()),
  'mount skin': () => {
    const skins = getInstance('MountSkinService');
    skins.activate(skins.getSortSkinArr().find((it) => skins.getMountRed(it))!);
  },
  totem: () => getInstance2('TotemService').heCheng(7),
  'totem level': () => getInstance2('TotemService').upLv(1),
  'totem star': () => getInstance2('TotemService').upStar(1),
  'alchemy boost': () => {
    getInstance2('TotemAmplifyService').kuaiSuXuanZe();
    getInstance2('TotemAmplifyService').lianJinZengFu();
  },
  affinity: () => {
    // zengSong takes no arguments and works on these fields of the service, which have to be set
    // first. Object.assign returns the service itself, so the call can follow directly.
    Object.assign(getInstance2('FavorabilityService'), {
      currHeroId: MORTAL,
      currGiftId: 4,
      oneClickGift: true,
    }).zengSong();
  },
  support: () => getInstance2('HeroSupportService').upLv(),
  'star map': () => getInstance2('HuanYuXingPanService').wear(4, spareStar(4).id),
  'star map level': () => {
    const feeding = getInstance2('ZwSdUpLvService');
    // lvUp takes no arguments, so what it feeds has to be chosen in the service beforehand.
    feeding.chooseMany();
    feeding.lvUp();
  },
  'star map piece': () => getInstance2('ZwSdEquipUpLvService').lvUp(wornStar(1)),
  realm: () => getInstance('LeadRealmService').realmBreak(),
  fashion: () => {
    const fashions = getInstance('FashionService');
    fashions.propCompose(Table.getAll('leadingActorFashionConfig').find(({ id }) => fashions.redOne(id))!);
  },
  frame: () => {
    const frames = getInstance('SelfAvaterBorderService');
    // Frames without leadingAtk are passed over, since the test demands that power rises with each
    // deed.
    frames.getUnlock(frames.borderArr.find((it) => canActivate(it) && it.leadingAtk)!.id);
  },
  'guild beast': () => getInstance('GuildDogzService').eat(2),
  title: () => {
    const titles = getInstance('LeadingTitleService');
    titles.titleInto(titles.getShow().find((it) => titles.getIdRed(it))!.id);
  },
  'machine part': () => {
    const making = getInstance2('ApplianceNuHCService');
    making.handleAutoData(3, 2);
    making.equipCompound(partId(1, 4), { partId: partId(1, 3), machineId: LAUNCHED_MACHINE });
  },
  'machine parts': () => {
    // oneClickWear names no machine, so the one to dress is set here.
    getInstance2('ApplianceService').setOpenAppId(LAUNCHED_MACHINE);
    getInstance2('ApplianceService').oneClickWear();
  },
  garrison: () => {
    const machines = getInstance2('ApplianceService');
    // The whole crew is handed over, not just the newcomer. Empty places are filtered out first,
    // so that the mortal hero joins those who are there.
    machines.garrisonHero([...machines.getAppInfo()!.heroes.filter(Boolean), MORTAL]);
  },
  'machine core': () => getInstance2('ApplianceNucleusService').nucleusUpLv(),
  'recycled parts': () => {
    const recycling = getInstance2('ApplianceRecoverService');
    recycling.handleAutoData();
    recycling.equipRecover();
  },
  method: () => {
    const tree = getInstance('LeadingRoleService');
    // Asks for the level that follows the present one, so the deed doesn't depend on how far the
    // veteran has come.
    tree.getIconXiuLian(tree.getRoleArrById(2)!.next!.lv, 2, 2);
  },
};

/**
 * Grants are written as id, type and number, joined by #. The shards go to the four heroes whom
 * the deeds name; the one in reserve gets none.
 */
function enrich(player: Player): void {
  for (const { id } of rowsOf('propsConfig')) grant(player, `${id}:${itemType.prop}:5000`);
  for (const id of [NOVICE, STRONGEST, ASCENDING, MORTAL]) grant(player, `${id}:${itemType.heroShard}:900`);
  grant(player, `1:${itemType.talismanShard}:500#1:${itemType.childShard}:500#1:${itemType.mountShard}:500`);
  // Realm 4 with no tasks left leaves nothing to be fulfilled before the realm deed can break
  // through.
  Object.assign(realm(player), { lv: 4, tasks: [] });
}

/**
 * Dots and unit signs go as well: 12.5万 becomes 125. Both sides of a comparison have to be reduced
 * to digits in this way.
 */
const digitsOf = (text: string | number): string => String(text).replace(/\D/g, '');

/** A hero's power, which his own screen has to show, too. */
async function powerOf(game: Game, heroId: number): Promise<number> {
  // The screen opens for the selected hero, so this comes first. It also changes the selection for
  // everybody, which is why the loops over the deeds select the novice again each time.
  heroes().setSelectHeroId(heroId);
  await game.open('HeroUpLvControl');
  const { power } = hero(heroId);
  expect(digitsIn((await game.view('HeroUpLvUi')).x_power)).toBe(digitsOf(digitalConversion(power, true)));
  // Closes the screen, so that the next hero gets a newly opened one.
  getInstance('PanelControl').removeAll();
  return power;
}

/**
 * Rounds down, because the sides compared may differ in fractions that no screen shows.
 */
const attributes = ({ hp, atk, def, sp, crit }: Record<'hp' | 'atk' | 'def' | 'sp' | 'crit', number>) =>
  [hp, atk, def, sp, crit].map(Math.floor);
/**
 * The supporter is listed among the deployed heroes but is left out here, as the sum below has to
 * do without him.
 */
const deployed = () =>
  heroes()
    .getBattleHeroInfo()
    .filter(({ position }) => position !== SUPPORT_POSITION);

test('each way to grow counts at once, for power and tasks, and a new login counts the same', async () => {
  const game = await enterGame({ has: '1:1:900000#2:1:900000000', prepare: enrich });
  // No deed names the hero in reserve, so his number shows whether growth that is shared by all
  // heroes reaches one who isn't deployed.
  const powers = async () => ({ player: playerPower(), reserve: await powerOf(game, IN_RESERVE) });
  for (const [name, deed] of Object.entries(deeds)) {
    const before = playerPower();
    heroes().setSelectHeroId(NOVICE);
    deed();
    await game.settle();
    // A soft expectation notes the failure under the deed's name and goes on, so one run reports
    // all the deeds that fail.
    expect.soft(playerPower(), name).toBeGreaterThan(before);
    const atOnce = await powers();
    // The first numbers come from what the deed itself updated. This call counts everything anew,
    // and both must agree. As it runs after each deed, a wrong number isn't carried into the next
    // one's result.
    getInstance('PowerUtil').initPowerCall();
    expect.soft(atOnce, `${name}, against a count of everything`).toEqual(await powers());
  }
  // Compared once, after all deeds, so a difference here doesn't tell which deed caused it.
  expect(await differences(booksOf(game.player))).toEqual([]);

  const grown = await powers();
  await game.logInAgain();
  await game.passTime(2000);
  // After the new login the client has only what the server kept, so growth that was shown but
  // never stored would be missing here.
  expect(await powers()).toEqual(grown);
});

test('the top bar, the heroes’ screens, the line-up, the player’s card and the fight agree', async () => {
  const game = await enterGame();
  const power = playerPower();
  const shown = digitsOf(digitalConversion(power, true));
  expect(digitsIn(getInstance('NavigationBarUi').x_power)).toBe(shown);

  // The lead counts besides the heroes. His power and that of each deployed hero have to add up to
  // the player's exactly, without rounding.
  let sum = getInstance('LeadActorService').power;
  // powerOf also compares each hero's screen with his number on the way.
  for (const { heroId } of deployed()) sum += await powerOf(game, heroId);
  expect(sum).toBe(power);

  await game.open('HeroDmblControl', mainLineup);
  // Other views have an x_power of their own, so the search is limited to the line-up window.
  expect(digitsIn(await game.sees('x_power', { within: await game.view('HeroDmblUi') }))).toBe(shown);

  getInstance('FriendService').targetUser(game.player.userId);
  expect(digitsIn((await game.view('ArenaEmenyInfoUi')).x_powerBox)).toBe(shown);
  // Read only after the card has opened, when the player's data has arrived.
  const onCard = getInstance('FriendService').getByIdData(game.player.userId)!.getHeroList();
  const { units } = new FightBuilder(FightCMD.ADVENTURE).initByCheckPoint(1);
  for (const own of deployed()) {
    // Camp 0 is the player's side. The hero's id alone could also match an enemy.
    const inFight = units.find(({ camp, data }) => camp === 0 && data.heroId === own.heroId)!.data;
    const { heroAtt } = onCard.find((it) => it.hero?.heroId === own.heroId)!;
    // Card and fight are both held against the hero's own numbers, so a failure shows which of the
    // two is off.
    expect([attributes(inFight), attributes(heroAtt!)]).toEqual([attributes(own), attributes(own)]);
  }

  getInstance('RankMatchService').open();
  await game.sees(`战力:${digitalConversion(power)}`, { within: await game.view('RankMatchInfoUi') });
});

/** The team by slot. Hero 306 has his level from the heroes' hall, and the novice gains most by the deeds. */
const TEAM = { 1: STRONGEST, 3: MORTAL, 5: 302, 7: 306, 9: NOVICE };

function deployEverywhere(player: Player): void {
  const record = {
    ...noLineup(),
    formationId: 1,
    formationMsg: writeSeats(Object.entries(TEAM).map(([slot, id]) => [Number(slot), id])),
  };
  // Each mode gets an object of its own. With a shared one, a mode that writes to its line-up
  // would change all the others.
  for (const key of Object.values(HeroDmblCMD)) lineups(player)[key] = { ...record };
  for (const type of [2, 3, 4, 5] as const) campTowers(player)[type].team = { ...record };
  Object.assign(nightmareTower(player), { deployModel1: { ...record } });
  event(player).lineup = { ...record };
  // Puts the trial at its first level, so that it has a fight to send.
  Object.assign(stagedTrial(player), { difficulty: 1, level: 1 });
  // The novice is the whole party here, which the last part of the test below relies on.
  round(player).party = [NOVICE];
}

/** What the server would answer to the player now. A copy of him asks, so that nothing changes. */
function answerTo<Command extends keyof Replies>(asker: Player, command: Command, request = {}): Replies[Command] {
  // Only the parts are cloned. World and server are the real ones, so the copy sees the same
  // rivals and records.
  const copy = new Player(asker.world, asker.server, structuredClone(asker.parts));
  // Writing the answer and reading it back leaves just what the message can carry, as on the way
  // to a client. A field that the schema doesn't know is lost here, too.
  return readRecord(`S${command}`, writeRecord(`S${command}`, answers.get(command)!(request as never, copy)));
}

/**
 * teamList belongs to the user named in userId. If that isn't the player, he was the one
 * challenged and his heroes are in beTeamList.
 */
const ownSideOf = (player: Player, record: ArenaFightMsgInfo): readonly BackFightHeroInfo[] =>
  record.userId === player.userId ? record.teamList : record.beTeamList;
const leagueReplays = (player: Player) => answerTo(player, 21304, { daysAgo: 1 }).returnList;

function arenaReplay(player: Player, isWon: boolean): readonly BackFightHeroInfo[] {
  const { fightRecord } = answerTo(player, 20702);
  // The list only names the fights, and the sign fetches one of them in full. For a lost fight
  // isWon is false, which matches the first entry whose winner is somebody else.
  const { sign } = fightRecord.find(({ winUserId }) => (winUserId === player.userId) === isWon)!;
  return ownSideOf(player, answerTo(player, 20703, { sign }).fightMsg!);
}

/** The player's own side, in each mode in which the server sends it. */
const sentSides: Record<string, (player: Player) => readonly BackFightHeroInfo[]> = {
  'camp tower': (player) => answerTo(player, 33691, { type: 2, pliesId: 2 }).userFightHero,
  'nightmare tower': (player) => answerTo(player, 33762, { tierNum: 2 }).userFightHero,
  'purgatory trial': (player) => answerTo(player, 33367, { passId: thisWeek(player).start }).userFightHero,
  'camp trial': (player) => answerTo(player, 33398, { passId: campTrial(player).now }).userFightHero,
  'wave event': (player) => answerTo(player, 210012, { activityNum: WAVES, passId: 1 }).userFightHero,
  'staged trial': (player) => answerTo(player, 21103).myFightHero,
  'couple dungeon': (player) => answerTo(player, 31037, { type: 1 }).fightHero,
  'won arena replay': (player) => arenaReplay(player, true),
  'lost arena replay': (player) => arenaReplay(player, false),
  'league replay': (player) => ownSideOf(player, leagueReplays(player)[0]!),
};

/**
 * Each value carries its name, so a failed comparison tells which attribute differs.
 */
const fightsWith = (data: Attributes) => (['hp', ...allA] as const).map((key) => `${key} ${data[key]}`);
/** All that decides how a unit fights. */
const strength = ({ position, data }: UnitSetup) => ({
  position,
  heroId: data.heroId,
  lv: data.lv,
  attributes: fightsWith(data),
  skills: data.skills.map(({ id }) => id),
  order: data.autofight.map((id) => data.skills.find((skill) => skill[data.skillVal] === id)?.id),
});

test('the player’s heroes, as the server sends them, have all that they have gained', async () => {
  const game = await enterGame({
    has: '1:1:900000#2:1:900000000',
    prepare(player) {
      enrich(player);
      deployEverywhere(player);
    },
  });
  // All deeds are done before anything is compared, so that every mode is asked about the same,
  // fully grown team.
  for (const deed of Object.values(deeds)) {
    heroes().setSelectHeroId(NOVICE);
    deed();
    await game.settle();
  }
  const { units, leads } = new FightBuilder(FightCMD.ADVENTURE).initByCheckPoint(1);
  // The client's own fight is the measure, and each mode's answer has to yield the same units in
  // the same order.
  const own = units.filter(({ camp }) => camp === 0);
  for (const [name, sideOf] of Object.entries(sentSides)) {
    const sent = sideOf(game.player);
    expect.soft(unitsOfFighters(rulebook(), 0, sent).map(strength), name).toEqual(own.map(strength));
    const lead = leadOfFighters(rulebook(), sent).data;
    // Some modes send no lead, and only those that do are compared.
    if (lead) expect.soft(fightsWith(lead), name).toEqual(fightsWith(leads[0].data!));
  }

  // In the treasure dungeon the novice fights alone, so he has no bonds.
  const location = 1 + mapNow(round(game.player)).findIndex(({ isFight }) => isFight);
  // Locations count from 1 while findIndex counts from 0, hence the 1 added above. The first place
  // with a fight is asked for.
  const [alone] = answerTo(game.player, 201921, { heroId: NOVICE, location }).userFightHero;
  const novice = hero(NOVICE);
  // Recounts him as if he stood alone, at the position the server gave him. This changes the hero
  // himself, so it must come after the comparisons with the full team.
  novice.refreshPower({ fightType: FightCMD.ADVENTURE, places: [{ info: novice, position: alone!.positionAtt }] });
  expect(attributes(alone!), 'treasure dungeon').toEqual(attributes(novice));

  for (const { teamList, beTeamList, randomSeed, userId, winUserId } of leagueReplays(game.player)) {
    // Fought again with the same seed, a replay has to end as it was recorded. Side 0 is teamList,
    // the side of userId, so his victory is 0 and the other's is 1.
    expect(playFight(teamList, beTeamList, randomSeed).winner).toBe(winUserId === userId ? 0 : 1);
  }
});
