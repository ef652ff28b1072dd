/** Line-ups of one team of the player's own heroes: the main one, the modes' attacks and their defences. */
import { getInstance, makeView } from '../../../core/registry.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { HeroDmblCMD, type LineupKey } from '../../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { heroAttributes } from '../../hero/power/heroAttributes.ts';
import { byPower, type Candidates, firstOf, qualitySort } from '../draft/oneKey.ts';
import { gridHeroes, type Team, type TeamFields, writeTeam } from '../draft/team.ts';
import type { LineupMode, Talismans } from '../mode.ts';
import { type LineupRecord, lineupString, MAIN_TALISMANS, SUPPORT_SLOT } from '../record.ts';
import { TIP } from '../tips.ts';

export type OwnedMode = LineupMode<HeroInfo>;

const fights = () => getInstance('FightDmblService');

/** The number by which the lead character's service knows the talismans of the main line-up. */
const MAIN_KIND = 1;

/** The owned heroes, the best quality first. Early in the tutorial only those that it speaks of. */
export function ownedPool(): HeroInfo[] {
  const heroes = getInstance('HeroService');
  heroes.initHeroPower();
  const only = heroes.getJudgeLevel() ? heroes.getGuideHeroArr() : [];
  return heroes
    .getAllHeroData()
    .filter((hero) => !only.length || only.includes(hero.heroId))
    .sort(qualitySort);
}

export const ownedHero = (heroId: number): HeroInfo | undefined =>
  getInstance('HeroService').getHeroDataById1(heroId) ?? undefined;

/** What heroes are worth where they stand in a team, with its bonds: what they will have once it is saved. */
function powerIn(team: Team<HeroInfo>, heroes: readonly HeroInfo[] = gridHeroes(team)): number {
  const lineUp = {
    fightType: 0,
    formationId: team.formationId,
    places: [...team.slots].map(([position, info]) => ({ info, position })),
  };
  return heroes.reduce((sum, hero) => sum + getInstance('PowerUtil').getPower(heroAttributes(hero, lineUp)), 0);
}

/** The power of a team together with the lead character. */
export const powerWithLead = (team: Team<HeroInfo>, heroes?: readonly HeroInfo[]): number =>
  powerIn(team, heroes) + getInstance('PowerUtil').getHerosPower([]);

/** The five strongest. Where no support hero can be chosen, that of the main line-up keeps his slot. */
export function getFiveHero(heroes: readonly HeroInfo[], isSupport: boolean): Candidates<HeroInfo> {
  if (isSupport) return firstOf(byPower(heroes), true);
  const support = heroes.find((hero) => hero.getPosition() === SUPPORT_SLOT);
  const { heroArr } = firstOf(byPower(heroes.filter((hero) => hero !== support)), false);
  return { heroArr, hero: heroArr.length ? support : undefined };
}

/** Talismans that the lead character's service holds and saves, under its number for the kind of line-up. */
export const leadTalismans = (kind: number): Talismans => ({
  load({ talismans }) {
    const lead = getInstance('LeadActorService');
    if (talismans === MAIN_TALISMANS) lead.getMsg();
    else lead.handleTalisData(talismans, kind);
  },
  slots() {
    const lead = getInstance('LeadActorService');
    lead.openSyncData(kind);
    return lead.getDressSkillData();
  },
  open: () => getInstance('ViewControl').addSmallPanel(makeView('LeadSkillPanel', kind)),
});

interface Own extends Partial<OwnedMode> {
  record(): LineupRecord | undefined;
  /** Sends the team and stores the reply: see `sendSave`. */
  send(fields: TeamFields, team: Team<HeroInfo>): Promise<boolean>;
}

/** One team of owned heroes that starts as a copy of the main line-up. What `mode` has replaces the members below. */
export function ownedLineup({ record, send, ...mode }: Own): OwnedMode {
  return {
    pool: ownedPool,
    heroAt: ownedHero,
    hasSupport: () => getInstance('PublicGame2Fun').supportIsCanOpen(),
    candidates: getFiveHero,
    power: powerWithLead,
    records: () => [record()],
    fallback: () => getInstance('HeroDmblService').getMsg(),
    save: ([team]) => send(writeTeam(team!), team!),
    ...mode,
  };
}

/** The `fallback` of modes without a support hero. */
export const mainGrid = (): LineupRecord => ({ ...getInstance('HeroDmblService').getMsg(), heroSupportId: 0 });

/** Modes that fight with it add their step: `{ ...mainLineup, afterSave }`. */
export const mainLineup = ownedLineup({
  key: HeroDmblCMD.MAOXIAN,
  record: () => getInstance('HeroDmblService').getMsg(),
  send: (fields) => getInstance('HeroDmblService').saveMsg(fields),
  savedTip: TIP.saved,
  talismans: leadTalismans(MAIN_KIND),
  machine: { store: (record) => getInstance('HeroDmblService').setDressAppliance(record.dressAppliance) },
});

/** A mode's own attack line-up, which `FightDmblService` keeps. `afterSave` starts the fight. */
export function attackLineup(key: LineupKey, mode: Partial<OwnedMode>): OwnedMode {
  const store = (record: DeployInfo) => fights().setDeployInfo(key, record);
  return ownedLineup({
    key,
    told: () => fights().told,
    record: () => fights().getRecord(key),
    send: (fields) => getInstance('HeroDmblService').attackSaveMsg(key, fields),
    talismans: leadTalismans(key),
    machine: { store },
    ...mode,
  });
}

interface Defence extends Partial<OwnedMode> {
  /** Under this key, the heroes of the saved line-up are kept from being converted into shards. */
  guardKey: LineupKey;
  /** The number by which the lead character's service knows the talismans of this line-up. */
  talismanKind: number;
  record(): LineupRecord | undefined;
  store(record: DeployInfo): void;
  /** A request of the mode's own, whose reply goes to `store`. Left out: the request that the defences share. */
  send?(fields: TeamFields, store: (record: DeployInfo) => void, team: Team<HeroInfo>): Promise<boolean>;
}

/** A line-up that its mode keeps: a defence, or the team of a trial. */
export function defenceLineup(
  key: LineupKey,
  { guardKey, talismanKind, record, store, send, ...mode }: Defence,
): OwnedMode {
  const keep = (saved: DeployInfo) => {
    store(saved);
    getInstance('HeroService').setDefendDmbl(guardKey, lineupString(saved));
  };
  return ownedLineup({
    key,
    record,
    send: (fields, team) =>
      send?.(fields, keep, team) ?? getInstance('HeroDmblService').unifySaveMsg(key, fields, keep),
    savedTip: TIP.defenceSaved,
    talismans: leadTalismans(talismanKind),
    machine: { store },
    ...mode,
  });
}
