/** Contests in which the player fields several teams, each with talismans and a machine of its own. */
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import type { LineupKey } from '../../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { heroLvSort } from '../draft/oneKey.ts';
import { TEAM_SIZE, type Team, type TeamFields, writeTeam } from '../draft/team.ts';
import { lineupString, MAIN_TALISMANS, UNSAVED } from '../record.ts';
import { type OwnedMode, ownedHero, ownedPool } from './owned.ts';
import { teamTalismans } from './talismans.ts';

/** What stands for a team that was never saved. */
export const NO_TEAM: DeployInfo = { ...UNSAVED, formationId: 1, saveTalisman: '' };

/** The teams of a set never take the talismans of the main line-up, and always have a formation. */
const kept = (record: DeployInfo): DeployInfo => ({
  ...record,
  formationId: record.formationId || NO_TEAM.formationId,
  saveTalisman: record.saveTalisman === MAIN_TALISMANS ? '' : record.saveTalisman,
});

interface SetOptions {
  /** How many teams there are; 3 when left out. */
  count?: number;
  /** Under this key, the heroes of the set are kept from being converted into shards. */
  guardKey?: LineupKey;
}

/** The records of a set as the server has them. A mode's service keeps one for its attack, one for its defence. */
export class TeamSet {
  readonly #guardKey: LineupKey | undefined;
  readonly #state: { records: readonly DeployInfo[] };

  constructor({ count = 3, guardKey }: SetOptions = {}) {
    this.#guardKey = guardKey;
    this.#state = playerData(() => ({ records: Array<DeployInfo>(count).fill(NO_TEAM) }));
  }

  get records(): readonly DeployInfo[] {
    return this.#state.records;
  }
  /** `team` counts from 1. */
  recordOf(team: number): DeployInfo {
    return this.records[team - 1] ?? NO_TEAM;
  }
  get talismans(): string[] {
    return this.records.map(({ saveTalisman }) => saveTalisman);
  }
  /** Whether every team has a hero. */
  get isReady(): boolean {
    return this.records.every(({ formationMsg }) => formationMsg !== '');
  }

  /** Takes the records of a reply, one for each team. A team without one stays as it is; true if all have one. */
  store(records: readonly (DeployInfo | undefined)[]): boolean {
    this.#keep(this.records.map((it, i) => (records[i] ? kept(records[i]) : it)));
    return this.records.every((_, i) => records[i]);
  }
  storeOne(team: number, record: DeployInfo): void {
    this.store(this.records.map((_, i) => (i === team - 1 ? record : undefined)));
  }
  /** Two teams change places, counted from 1. */
  swap(one: number, other: number): void {
    const [a, b] = [this.recordOf(one), this.recordOf(other)];
    this.#keep(this.records.with(one - 1, b).with(other - 1, a));
  }

  #keep(records: readonly DeployInfo[]): void {
    this.#state.records = records;
    if (!this.#guardKey) return;
    const held = records.map(lineupString).filter(Boolean).join('#');
    getInstance('HeroService').setDefendDmbl(this.#guardKey, held);
  }
}

interface SetMode extends Omit<Partial<OwnedMode>, 'teamSizes'> {
  set(): TeamSet;
  /** The most heroes in each team, asked when a board opens. Left out: five in each. */
  sizes?(): readonly number[];
  /** Sends the heroes of all teams and stores the reply: see `sendSave`. `drafts` also tell who is borrowed. */
  send(teams: readonly TeamFields[], drafts: readonly Team<HeroInfo>[]): Promise<boolean>;
  /** Sends the talismans of one team, counted from 1; `all` are those of the set with it. */
  sendTalismans(team: number, talismans: string, all: readonly string[]): Promise<boolean>;
}

/** Teams of owned heroes. What `mode` has replaces the members below. */
export const setLineup = ({ set, sizes, send, sendTalismans, ...mode }: SetMode): OwnedMode => ({
  get teamSizes() {
    return sizes?.() ?? set().records.map(() => TEAM_SIZE);
  },
  pool: () => ownedPool().sort(heroLvSort),
  heroAt: ownedHero,
  records: () => set().records,
  save: (teams) => send(teams.map(writeTeam), teams),
  // The fight may follow, and the server has to have the teams as they are.
  savesUnchanged: true,
  talismans: teamTalismans((i, talismans) => sendTalismans(i + 1, talismans, set().talismans.with(i, talismans))),
  machine: { store: (record, { type }) => set().storeOne(type, record) },
  ...mode,
});
