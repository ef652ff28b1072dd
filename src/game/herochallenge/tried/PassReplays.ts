import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import type { BraveTrialNewFightInfo } from '../../../schema/types.ts';
import type { CarriedMana, Fighter } from '../../battle/core/setup.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import type { FightRecord } from '../../battle/sides.ts';
import { carriedMana, carriedTeam } from '../../common/carried.ts';
import { ReplaySeries } from '../../common/replays.ts';
import { type LevelRow, wavesOf } from './levels.ts';

const TYPE = FightCMD.HEROES_TRIED_RECORD;

/** What a record holds separately for each of its fights. */
type Recorded = Pick<FightRecord, 'beTeamList' | 'randomSeed' | 'fightMap'>;

const fightsIn = (record: BraveTrialNewFightInfo): Recorded[] =>
  [
    { beTeamList: record.beTeamList, randomSeed: record.randomSeed, fightMap: record.fightMap },
    { beTeamList: record.beTeamList1, randomSeed: record.randomSeed1, fightMap: record.fightMap1 },
    { beTeamList: record.beTeamList2, randomSeed: record.randomSeed2, fightMap: record.fightMap2 },
  ].filter(({ beTeamList }) => beTeamList.length > 0);

/** Replays how a player has passed a level: up to three fights, between which his team keeps its health. */
export class PassReplays {
  readonly #state = playerData(() => ({
    /** The record that was asked for last. Until its first fight begins, an earlier replay may still run. */
    asked: undefined as { record: BraveTrialNewFightInfo; level: LevelRow | undefined } | undefined,
    record: undefined as BraveTrialNewFightInfo | undefined,
    level: undefined as LevelRow | undefined,
    team: [] as readonly Fighter[],
    mana: undefined as CarriedMana | undefined,
  }));
  readonly #series = new ReplaySeries<number>({ fightType: TYPE, load: (fight) => this.#play(fight) });

  /** The mana with which the recorded lead character goes into the next fight. */
  getRecordPowerUtil(): CarriedMana | undefined {
    return this.#state.mana;
  }

  /** Begins a replay. An earlier one that the player has left ends; one that he still watches stays instead. */
  start(record: BraveTrialNewFightInfo, level: LevelRow | undefined): void {
    this.#state.asked = { record, level };
    this.#series.start(fightsIn(record).map((_, i) => i + 1));
  }
  /** Called when a fight of the replay has ended. */
  nextFightRecord(): void {
    this.#series.next();
  }

  #play(fight: number): void {
    if (fight > 1) this.#carry();
    else this.#begin();
    this.#series.play(this.#recordOf(fight));
  }
  #begin(): void {
    const { asked } = this.#state;
    const team = asked?.record.teamList.map((fighter) => ({ ...fighter, nowHp: fighter.hp }));
    Object.assign(this.#state, { ...asked, team, mana: undefined });
  }
  #recordOf(fight: number): FightRecord | undefined {
    const { record, level, team: teamList } = this.#state;
    const recorded = record && fightsIn(record)[fight - 1];
    if (!record || !recorded) return undefined;
    const { winUserId: userId, sexId, fashion, niceName, rideMount } = record;
    const beTeamList = withDesigns(recorded.beTeamList, level && wavesOf(level)[fight - 1]);
    return { ...recorded, userId, sexId, fashion, niceName, rideMount, teamList, beTeamList };
  }
  #carry(): void {
    const { heroManager } = getInstance('FightControl').getFightService(TYPE);
    this.#state.team = carriedTeam(this.#state.team, heroManager.hpInfo[0]);
    this.#state.mana = carriedMana(heroManager.getUserByCamp(0));
  }
}

/** Adds the enemies' looks and levels, because a record only has the ids of their rows. */
function withDesigns(fighters: readonly Fighter[], npc = ''): Fighter[] {
  const rows = Object.values(NpcConfig.getByNpc(TYPE, npc));
  return fighters.map((fighter) => {
    const row = rows.find(({ id }) => id === fighter.heroId);
    if (!row) return fighter;
    const { heroId, name, lv, isBoss, ratio, skillId, autofight } = row;
    const skills = fighter.skillId || fighter.allSkill ? {} : { skillId, autofight };
    return { ...fighter, ...skills, heroId, name, lv, heroLv: lv, isBoss, ratio };
  });
}
