/** Line-ups of which others see only who stands where: as heads on a `teamGrid`, and as the enemy on a board. */
import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import type { MapStringInfo, MapThroneTargetInfo, ThroneTargetInfo } from '../../schema/types.ts';
import type { FacingTeam } from '../common/facingTeams.ts';
import type { ShownHero } from '../common/TeamGrid.ts';
import { HeroInfo } from '../hero/HeroInfo.ts';
import type { EnemySide } from './mode.ts';
import { type NpcRow, npcSide } from './modes/enemies.ts';
import { type LineupRecord, readSeats, SUPPORT_SLOT, seatsOf } from './record.ts';

const headOf = (place: number, hero: HeroInfo): ShownHero => ({ place, icon: hero.getIcon(false), lv: hero.getLv() });

type ShownList = Pick<ThroneTargetInfo, 'list'>;
const heroesOf = ({ list }: ShownList) =>
  list.filter(({ heroId }) => heroId > 0).map((it) => ({ place: it.place, hero: new HeroInfo(it) }));

export const headsOf = (team: ShownList): ShownHero[] => heroesOf(team).map(({ place, hero }) => headOf(place, hero));

/** The player's own heroes of a record, without the support hero and without those who are gone. */
export const ownHeads = ({ formationMsg }: LineupRecord): ShownHero[] =>
  readSeats(formationMsg).flatMap(([place, heroId]) => {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    return hero && place !== SUPPORT_SLOT ? [headOf(place, hero)] : [];
  });

/** The player's own team of a record, for `facingTeams`. The support hero isn't shown, but counts for its power. */
export const shownOwnTeam = (record: LineupRecord): FacingTeam => ({
  heroes: ownHeads(record),
  power: seatsOf(record)
    .map(([, heroId]) => getInstance('HeroService').getHeroDataById1(heroId)?.getPower() ?? 0)
    .reduce((sum, power) => sum + power, 0),
});

/** A team from a reply, for `facingTeams`. */
export const shownTeam = (team: ThroneTargetInfo | undefined): FacingTeam =>
  team ? { heroes: headsOf(team), power: team.fightNum } : { heroes: [] };

/** A computer's team of "npcId:position" pairs, for `facingTeams`. */
export function shownNpcs(npcTeam: string, rowOfNpc: (id: number) => NpcRow | null): FacingTeam {
  const rows = ParseData(npcTeam).flatMap(([id = 0, place = 0]) => {
    const row = rowOfNpc(id);
    return row ? [{ place, row }] : [];
  });
  return {
    heroes: rows.map(({ place, row: { heroId, lv } }) => headOf(place, new HeroInfo({ heroId, heroLv: lv }))),
    power: npcSide(npcTeam, rowOfNpc).power,
  };
}

/** For `enemy` of a mode whose enemies are players. */
export const targetSide = (team: ThroneTargetInfo): EnemySide => ({
  slots: new Map(heroesOf(team).map(({ place, hero }) => [place, hero])),
  power: team.fightNum,
});

interface DuelReply {
  leftHero: readonly MapThroneTargetInfo[];
  rightHero: readonly MapThroneTargetInfo[];
  victory: readonly MapStringInfo[];
}
export interface DuelFight {
  /** From 1. */
  fight: number;
  left?: ThroneTargetInfo | undefined;
  right?: ThroneTargetInfo | undefined;
  /** 0: not decided. */
  winUserId: number;
}

/** The fights of a duel of three teams, of which either side may be missing. */
export function readDuel({ leftHero, rightHero, victory }: DuelReply): DuelFight[] {
  const of = <V>(entries: readonly { key: string; value?: V }[], fight: number): V | undefined =>
    entries.findLast(({ key }) => Number(key) === fight)?.value;
  return [1, 2, 3]
    .map((fight) => ({
      fight,
      left: of(leftHero, fight),
      right: of(rightHero, fight),
      winUserId: Number(of(victory, fight) ?? 0),
    }))
    .filter(({ left, right }) => left || right);
}
