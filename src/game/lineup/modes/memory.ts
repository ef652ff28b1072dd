/** The line-up of a level of the hero memory: the heroes that the level lends, without support, talismans or machine. */
import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { type LineupHero, type TeamFields, writeTeam } from '../draft/team.ts';
import type { LineupMode } from '../mode.ts';
import type { LineupRecord } from '../record.ts';
import { npcSide } from './enemies.ts';

/** What the hero memory knows of the level that the player enters. */
export interface PastLevel<H extends LineupHero> {
  row: Readonly<Row<'pastLevelConfig'>>;
  isCleared: boolean;
  makeHero(row: Readonly<Row<'pastHeroesConfig'>>): H;
  record(): LineupRecord | undefined;
  /** Keeps the line-up for the fight, and sends it. */
  save(fields: TeamFields): Promise<unknown>;
  /** Tells the story, which leads on to the fight. */
  tellStory(plotId: number): void;
  fight(): void;
}

export function memoryLineup<H extends LineupHero>(level: PastLevel<H>): LineupMode<H> {
  const { levelName, playerHeroes, mustHero, npcTeam, beforeWarPlot } = level.row;
  return {
    title: () => levelName,
    pool: () =>
      ParseData1(playerHeroes)
        .flatMap((id) => Table.get('pastHeroesConfig', id) ?? [])
        .map((row) => level.makeHero(row)),
    required: () => ParseData1(mustHero),
    enemy: () => npcSide(npcTeam, (id) => Table.get('pastDreamNpcConfig', id)),
    records: () => [level.record()],
    // The client plays the fight from its own copy, so it goes on when the server hasn't taken it.
    save: ([team]) => level.save(writeTeam(team!)).then(() => true),
    afterSave: () => (level.isCleared || beforeWarPlot <= 0 ? level.fight() : level.tellStory(beforeWarPlot)),
  };
}
