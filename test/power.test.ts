/** Every way to grow raises the player's power at once, and all screens and the fight agree on it. */
import { expect, test } from 'vitest';
import { digitalConversion } from '../src/core/numberFormats.ts';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { SocketControl } from '../src/core/SocketControl.ts';
import { Table } from '../src/core/Table.ts';
import { Image } from '../src/engine/Image.ts';
import type { Node } from '../src/engine/Node.ts';
import { FightCMD } from '../src/game/battle/FightCMD.ts';
import { FightBuilder } from '../src/game/battle/sides.ts';
import { SUPPORT_POSITION, UNIVERSAL_SHARD } from '../src/game/hero/limits.ts';
import { countOf, type GrowthStep, growthStep, shardCosts } from '../src/game/hero/record/stepCosts.ts';
import { mainLineup } from '../src/game/lineup/modes/owned.ts';
import { canActivate } from '../src/game/player/frames/ornament.ts';
import type { ArenaFightMsgInfo, BackFightHeroInfo, Replies } from '../src/schema/types.ts';
import { grant, itemType, type Player, rowsOf } from '../standin/area.ts';
import { playFight } from '../standin/areas/battle/fights.ts';
import { realm } from '../standin/areas/lead/realm.ts';
import { lineups } from '../standin/areas/lineup/lineups.ts';
import { partId } from '../standin/areas/machine/rows.ts';
import { campTowers } from '../standin/areas/tower/camps.ts';
import { nightmareTower } from '../standin/areas/tower/nightmare.ts';
import { booksOf } from '../standin/server/books.ts';
import { differences } from './support/books.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { shownNodes } from './support/finder.ts';

/** Of the veteran's heroes. All but the last are deployed. */
const [NOVICE, STRONGEST, ASCENDING, MORTAL, IN_RESERVE] = [101, 102, 105, 205, 106];

const LAUNCHED_MACHINE = 1;

const heroes = () => getInstance('HeroService');
const hero = (heroId: number) => heroes().getHeroDataById1(heroId)!;
const playerPower = () => getInstance('PowerUtil').getPlayerPower();
const weapon = () => getInstance('EquipService').getArrByHero(hero(NOVICE))[0]!;
const relic = () => getInstance('ArtifactService').getArtifactInfo(hero(NOVICE).getArtifact())!;
const child = () => getInstance('ZiNvService').getZiNvById(1)!;
const mount = () => getInstance('MountService').mountArr[0]!;
const talisman = () => getInstance('TalismanService').talismanArr[0]!;
const wornStar = (siteId: number) => getInstance2('HuanYuXingPanService').getXingChenEquipBySiteId(siteId)!;
const spareStar = (siteId: number) => getInstance2('HuanYuXingPanService').getBattleArr({ siteId, type: 1 })[0]!;

function step(heroId: number, kind: GrowthStep): void {
  heroes().clearSelectStuff();
  for (const cost of shardCosts(hero(heroId).getStepRow(kind)!, heroId)) {
    const shards = { arrId: cost.arrId, id: UNIVERSAL_SHARD, type: itemType.prop, num: countOf(cost) };
    getInstance('HeroDebrisService').choose(shards);
  }
  heroes().heroStarHandle(heroId, kind);
}

/** In this order, with the novice selected. */
const deeds: Record<string, () => unknown> = {
  breakthrough: () => heroes().heroBreakHandle(NOVICE),
  level: () => heroes().heroUpLvHandle(NOVICE),
  star: () => step(NOVICE, growthStep.star),
  'half-immortality': () => step(MORTAL, growthStep.halfImmortal),
  soaring: () => step(ASCENDING, growthStep.soar),
  'world level': () => step(STRONGEST, growthStep.world),
  skin: () => {
    const skins = getInstance('HeroSkinService');
    skins.openSkin(Table.getAll('heroSkinConfig').find((it) => skins.getOneRed(it))!.id);
  },
  equipment: () => getInstance('EquipService').oneKeyDress(),
  'equipment level': () => getInstance('EquipService').upLv(weapon()),
  'divine weapon': () => {
    const equipment = getInstance('EquipService');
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
    getInstance2('ApplianceService').setOpenAppId(LAUNCHED_MACHINE);
    getInstance2('ApplianceService').oneClickWear();
  },
  garrison: () => {
    const machines = getInstance2('ApplianceService');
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
    tree.getIconXiuLian(tree.getRoleArrById(2)!.next!.lv, 2, 2);
  },
};

function enrich(player: Player): void {
  for (const { id } of rowsOf('propsConfig')) grant(player, `${id}:${itemType.prop}:5000`);
  for (const id of [NOVICE, STRONGEST, ASCENDING, MORTAL]) grant(player, `${id}:${itemType.heroShard}:900`);
  grant(player, `1:${itemType.talismanShard}:500#1:${itemType.childShard}:500#1:${itemType.mountShard}:500`);
  Object.assign(realm(player), { lv: 4, tasks: [] });
}

/** A number in a bitmap font. */
const digitsIn = (box: Node): string =>
  shownNodes(box)
    .flatMap((it) => (it instanceof Image && /_(\d)\.png$/.exec(it.skin)?.[1]) || [])
    .join('');
const digitsOf = (text: string | number): string => String(text).replace(/\D/g, '');

/** The hero's own screen, too, shows it. */
async function powerOf(game: Game, heroId: number): Promise<number> {
  heroes().setSelectHeroId(heroId);
  await game.open('HeroUpLvControl');
  const { power } = hero(heroId);
  expect(digitsIn((await game.view('HeroUpLvUi')).x_power)).toBe(digitsOf(digitalConversion(power, true)));
  getInstance('PanelControl').removeAll();
  return power;
}

const attributes = ({ hp, atk, def, sp, crit }: Record<'hp' | 'atk' | 'def' | 'sp' | 'crit', number>) =>
  [hp, atk, def, sp, crit].map(Math.floor);
const deployed = () =>
  heroes()
    .getBattleHeroInfo()
    .filter(({ position }) => position !== SUPPORT_POSITION);

test('each way to grow counts at once, for power and tasks, and a new login counts the same', async () => {
  const game = await enterGame({ has: '1:1:900000#2:1:900000000', prepare: enrich });
  const powers = async () => ({ player: playerPower(), reserve: await powerOf(game, IN_RESERVE) });
  for (const [name, deed] of Object.entries(deeds)) {
    const before = playerPower();
    heroes().setSelectHeroId(NOVICE);
    deed();
    await game.settle();
    expect.soft(playerPower(), name).toBeGreaterThan(before);
    const atOnce = await powers();
    getInstance('PowerUtil').initPowerCall();
    expect.soft(atOnce, `${name}, against a count of everything`).toEqual(await powers());
  }
  expect(await differences(booksOf(game.player))).toEqual([]);

  const grown = await powers();
  await game.logInAgain();
  await game.passTime(2000);
  expect(await powers()).toEqual(grown);
});

test('the top bar, the heroes’ screens, the line-up, the own card and the fight agree', async () => {
  const game = await enterGame();
  const power = playerPower();
  const shown = digitsOf(digitalConversion(power, true));
  expect(digitsIn(getInstance('NavigationBarUi').x_power)).toBe(shown);

  let sum = getInstance('LeadActorService').power;
  for (const { heroId } of deployed()) sum += await powerOf(game, heroId);
  expect(sum).toBe(power);

  await game.open('HeroDmblControl', mainLineup);
  expect(digitsIn(await game.sees('x_power', { within: await game.view('HeroDmblUi') }))).toBe(shown);

  getInstance('FriendService').targetUser(game.player.userId);
  expect(digitsIn((await game.view('ArenaEmenyInfoUi')).x_powerBox)).toBe(shown);
  const onCard = getInstance('FriendService').getByIdData(game.player.userId)!.getHeroList();
  const { units } = new FightBuilder(FightCMD.ADVENTURE).initByCheckPoint(1);
  for (const own of deployed()) {
    const inFight = units.find(({ camp, data }) => camp === 0 && data.heroId === own.heroId)!.data;
    const { heroAtt } = onCard.find((it) => it.hero?.heroId === own.heroId)!;
    expect([attributes(inFight), attributes(heroAtt!)]).toEqual([attributes(own), attributes(own)]);
  }

  getInstance('RankMatchService').open();
  await game.sees(`战力:${digitalConversion(power)}`, { within: await game.view('RankMatchInfoUi') });
});

/** The last has his level from the hall. */
const TEAM = [STRONGEST, ASCENDING, MORTAL, 306];

function deployEverywhere(player: Player): void {
  const teams = [...Object.values(lineups(player)), campTowers(player)[2].team, nightmareTower(player).deployModel1];
  for (const team of teams) team.formationMsg = TEAM.map((heroId, i) => `${2 * i + 3}:${heroId}`).join('#');
}

/** The reply to the request that `send` makes. */
const reply = <Command extends keyof Replies>(send: (take: (reply: Replies[Command]) => void) => void) =>
  new Promise<Replies[Command]>(send);

const ownSideOf = (record: ArenaFightMsgInfo): readonly BackFightHeroInfo[] =>
  record.userId === getInstance('UserDataModel').user_id ? record.teamList : record.beTeamList;
const leagueReplays = async () =>
  (await reply<21304>((take) => SocketControl.send(21304, { daysAgo: 1 }, take, {}))).returnList;

async function arenaReplay(isWon: boolean): Promise<readonly BackFightHeroInfo[]> {
  const ownId = getInstance('UserDataModel').user_id;
  const { sign } = (await reply<20702>((take) => SocketControl.send(20702, {}, take, {}))).fightRecord.find(
    ({ winUserId }) => (winUserId === ownId) === isWon,
  )!;
  return ownSideOf((await reply<20703>((take) => SocketControl.send(20703, { sign }, take, {}))).fightMsg!);
}

/** The player's side of the fights in which the server sends it. */
const sentSides: Record<string, () => Promise<readonly BackFightHeroInfo[]>> = {
  'couple dungeon': async () =>
    (await reply<31037>((take) => SocketControl.send(31037, { type: 1 }, take, {}))).fightHero,
  'camp tower': async () =>
    (await reply<33691>((take) => SocketControl.send(33691, { type: 2, pliesId: 2 }, take, {}))).userFightHero,
  'nightmare tower': async () =>
    (await reply<33762>((take) => SocketControl.send(33762, { tierNum: 2, towerType: 6 }, take, {}))).userFightHero,
  'won arena replay': () => arenaReplay(true),
  'lost arena replay': () => arenaReplay(false),
  'league replay': async () => ownSideOf((await leagueReplays())[0]!),
};

test('where the server sends the own heroes, they are the same in every fight, and near their screens’', async () => {
  const game = await enterGame({ prepare: deployEverywhere });
  const settled = async <T>(asked: Promise<T>) => (await Promise.all([asked, game.settle()]))[0];
  let first: number[][] | undefined;
  for (const [name, sideOf] of Object.entries(sentSides)) {
    const side = await settled(sideOf());
    const sent = TEAM.map((heroId) => side.find((it) => it.heroId === heroId)!);
    first ??= sent.map(attributes);
    expect.soft(sent.map(attributes), name).toEqual(first);
    for (const { heroId, heroLv, hp, atk } of sent) {
      const own = hero(heroId);
      expect.soft(heroLv, `${name}, ${heroId}`).toBe(own.getLv());
      // The stand-in only estimates what a hero wears and has learnt.
      for (const ratio of [hp / own.hp, atk / own.atk]) {
        expect.soft(Math.abs(ratio - 1), `${name}, ${heroId}`).toBeLessThan(0.25);
      }
    }
  }

  for (const { teamList, beTeamList, randomSeed, userId, winUserId } of await settled(leagueReplays())) {
    expect(playFight(teamList, beTeamList, randomSeed).winner).toBe(winUserId === userId ? 0 : 1);
  }
});
