/** The line-up of a level of the hero memory: the heroes that the level lends, without support, talismans or machine. */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { LateState } from '../../common/Told.ts';
import { type LineupHero, type TeamFields, writeTeam } from '../draft/team.ts';
import type { LineupMode } from '../mode.ts';
import type { LineupRecord } from '../record.ts';
import { npcSide } from './enemies.ts';

/** What the hero memory knows of the level that the player enters. */
export interface PastLevel<H extends LineupHero> {
  row: Readonly<Row<'pastLevelConfig'>>;
  isCleared: boolean;
  makeHero(row: Readonly<Row<'pastHeroesConfig'>>): H;
  told(): LateState;
  record(): LineupRecord | undefined;
  /** Keeps the line-up for the fight, and sends it. */
  save(fields: TeamFields): Promise<unknown>;
  /** Tells the story, which leads on to the fight. */
  tellStory(plotId: number): void;
  fight(): void;
}

type LevelRow = Readonly<Row<'pastLevelConfig'>>;

/** The heroes that a level lends, in its order. */
export const lentHeroes = ({ playerHeroes }: Pick<LevelRow, 'playerHeroes'>): Readonly<Row<'pastHeroesConfig'>>[] =>
  ParseData1(playerHeroes).flatMap((id) => Table.get('pastHeroesConfig', id) ?? []);

/** The `heroId` of each hero who has to fight. The table names him by that, or by the id of his row. */
export function requiredHeroes(level: Pick<LevelRow, 'playerHeroes' | 'mustHero'>): number[] {
  const lent = lentHeroes(level);
  const named = (id: number) => lent.find(({ heroId }) => heroId === id) ?? lent.find((row) => row.id === id);
  return ParseData1(level.mustHero).map((id) => named(id)?.heroId ?? id);
}

export function memoryLineup<H extends LineupHero>(level: PastLevel<H>): LineupMode<H> {
  const { levelName, npcTeam, beforeWarPlot } = level.row;
  return {
    title: () => levelName,
    told: level.told,
    pool: () => lentHeroes(level.row).map((row) => level.makeHero(row)),
    required: () => requiredHeroes(level.row),
    enemy: () => npcSide(npcTeam, (id) => Table.get('pastDreamNpcConfig', id)),
    records: () => [level.record()],
    // The client plays the fight from its own copy of the line-up, so it goes on even if the server hasn't saved that.
    save: ([team]) => level.save(writeTeam(team!)).then(() => true),
    afterSave: () => (level.isCleared || beforeWarPlot <= 0 ? level.fight() : level.tellStory(beforeWarPlot)),
  };
}
