import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { openHeroPage } from '../codex/controls.ts';
import { demonstrate } from '../codexFight.ts';

export interface Recommended extends Readonly<Row<'battleArrayConfig'>> {
  /** The heroes of the line-up, each once. */
  heroIds: readonly number[];
}

/** Stands in for an NPC whom the tables lack. */
const ANY_HERO = 1;

function heroesIn(team: string): number[] {
  const heroOf = ([npcId = 0]: number[]) => NpcConfig.getById(FightCMD.RECOMMEND_BATTLE, npcId)?.heroId ?? ANY_HERO;
  return [...new Set(ParseData(team).map(heroOf))];
}

/** The line-ups that the strategy guide recommends, and where the player is among them. */
export class RecommendBattleService {
  readonly recommendArr: readonly Recommended[] = Table.getAll('battleArrayConfig')
    .map((row) => ({ ...row, heroIds: heroesIn(row.usedHeroes) }))
    .sort((a, b) => a.id - b.id);
  /** The line-up that shows its texts; 0: none. */
  unfoldedId = 0;
  scrollerValue = 0;
  /** The player has gone to a hero's page, so the codex brings the guide back. */
  isRecommendBattle = false;
  /** The guide closes only for a demonstration or a hero's page, so it will open again where the player was. */
  #isAway = false;

  guideOpened(): void {
    this.isRecommendBattle = this.#isAway = false;
  }
  guideClosed(scrolled: number): void {
    this.scrollerValue = this.#isAway ? scrolled : 0;
    if (!this.#isAway) this.unfoldedId = 0;
  }

  /** Unfolds a line-up in place of any other, or folds it. */
  setRecommendInfo(id: number): void {
    this.unfoldedId = id === this.unfoldedId ? 0 : id;
    Message.send(MsgCMD.RECOMMEND_SET);
  }

  fight({ usedHeroes, usedEnemies }: Recommended): void {
    this.#isAway = true;
    demonstrate(usedHeroes, usedEnemies, FightCMD.RECOMMEND_BATTLE);
  }
  showHero(heroId: number): void {
    this.#isAway = true;
    // Without an open window, the player was in the city: the guide would open only at some later visit to the codex.
    this.isRecommendBattle = getInstance('PanelControl').selectControl !== undefined;
    openHeroPage(heroId);
  }
}
register('RecommendBattleService', RecommendBattleService);
