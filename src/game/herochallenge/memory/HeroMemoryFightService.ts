import { Freshness } from '../../../core/Freshness.ts';
import { ParseData1, swichParm } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { NpcTeam } from '../../battle/fightTypes.ts';
import type { TeamFields } from '../../lineup/draft/team.ts';
import { openSlots } from '../../lineup/formations.ts';
import { lentHeroes, memoryLineup, requiredHeroes } from '../../lineup/modes/memory.ts';
import { DEFAULT_FORMATION, readSeats, swichPastFormation, writeSeats } from '../../lineup/record.ts';
import { chapterToFight } from './dream.ts';
import { HeroMemoryInfo } from './HeroMemoryInfo.ts';
import { tellStories } from './HeroMemoryPlotUi.ts';
import { dreamAttack } from './lineups.ts';
import { type PastLevel, pastLevel } from './past.ts';

const GET_DREAM_FIGHT_MSG = 33533;
const GET_PAST_GET_SAVEMSG = 33543;
const SET_PAST_SAVE_MSG = 33544;

const memory = () => getInstance('HeroMemoryService');
const fights = () => getInstance('FightControl');

/** The line-ups of hero memory, and the way into its fights. */
export class HeroMemoryFightService {
  /** The past level that is fought, or was fought last. */
  pastCalId = 0;
  /** The line-up of each past level, by its id. */
  readonly #lineups = new Map<number, TeamFields>();
  /** When the run began whose line-ups are known. A new run begins without any. */
  #knownRun = 0;
  readonly #told = new Freshness();

  // ---- line-ups of the past levels

  get #areKnown(): boolean {
    return this.#told.isKnown && memory().getAcitvity()?.startTime === this.#knownRun;
  }
  /** Asks for the line-ups of the past levels, unless they are known. */
  getPastSaveMsg(): void {
    const run = memory().getAcitvity();
    if (!run || (this.#areKnown && this.#told.isFresh)) return;
    SocketControl.send(GET_PAST_GET_SAVEMSG, { activityNum: run.activityId }, this.getPastSaveMsgCall, this);
  }
  getPastSaveMsgCall({ pastDeployMap }: Replies[typeof GET_PAST_GET_SAVEMSG]): void {
    this.#lineups.clear();
    this.#knownRun = memory().getAcitvity()?.startTime ?? 0;
    this.#told.renew();
    for (const [level, text] of Object.entries(swichParm(pastDeployMap)))
      this.#lineups.set(Number(level), readTeam(text));
  }

  /** The saved line-up of a level, or else one with the heroes whom the level requires. */
  getPastFormation(level: PastLevel): TeamFields {
    const saved = this.#lineups.get(level.id);
    if (saved?.formationMsg) return saved;
    const slots = openSlots(DEFAULT_FORMATION);
    const seats = requiredHeroes(level).flatMap((heroId, i) => (slots[i] ? [[slots[i], heroId] as const] : []));
    return { formationId: DEFAULT_FORMATION, formationMsg: writeSeats(seats) };
  }

  /** Saves a line-up. If the server refuses it, the fight goes on all the same, with the one that the client holds. */
  #save(levelId: number, team: TeamFields): Promise<void> {
    this.#lineups.set(levelId, team);
    const fields = {
      activityNum: memory().memoryId,
      passId: levelId,
      pastDeployModel: `${team.formationId}@${team.formationMsg}`,
    };
    return new Promise((resolve) => {
      const refused = (text: string) => {
        TipsControl.show(text, true);
        resolve();
      };
      SocketControl.send(SET_PAST_SAVE_MSG, fields, () => resolve(), this, refused);
    });
  }

  // ---- fights in the past chapters

  /** Opens the line-up of a level, if it is cleared or the next one. */
  fightPastStart(level: PastLevel): void {
    if (fights().getFightService(FightCMD.HEROMEMORY_PAST).isFighting) {
      fights().openFight(FightCMD.HEROMEMORY_PAST);
      return;
    }
    const obstacle = this.#obstacle(level);
    if (obstacle) {
      TipsControl.show(obstacle);
      return;
    }
    this.#arrange(level);
  }
  #obstacle({ id }: PastLevel): string {
    if (!memory().getAcitvity()) return T.huodongyijieshu;
    const { cleared, next, chapter } = memory().pastProgress;
    if (id <= cleared) return '';
    if (id !== next) return T.MEMORY_LEVEL_LOCKED;
    return chapter ? memory().lockOfPast(chapter) : '';
  }
  #arrange(row: PastLevel): void {
    const lineup = memoryLineup({
      row,
      isCleared: memory().isPassLevel(row.id),
      makeHero: (hero) => new HeroMemoryInfo(hero),
      told: () => ({ isKnown: this.#areKnown, ask: () => this.getPastSaveMsg() }),
      record: () => this.getPastFormation(row),
      save: (team) => this.#save(row.id, team),
      tellStory: (plotId) => tellStories([plotId], () => this.fightPastShow(row)),
      fight: () => this.fightPastShow(row),
    });
    getInstance('ViewControl').addPanel('AdChallengeControl', lineup);
  }

  fightPastShow(level: PastLevel): void {
    this.pastCalId = level.id;
    fights().demonstration(this.#ownSide(level), level.npcTeam, FightCMD.HEROMEMORY_PAST);
  }
  /** The player's side: the heroes of the line-up, with the level and looks that the memory lends them. */
  #ownSide(level: PastLevel): NpcTeam {
    const lent = new Map(lentHeroes(level).map((row) => [row.heroId, row]));
    return Object.fromEntries(
      readSeats(this.getPastFormation(level).formationMsg).flatMap(([slot, heroId]) => {
        const row = lent.get(heroId);
        return row ? [[slot, { ...row, isBoss: 0, ratio: 1 }]] : [];
      }),
    );
  }
  reportPast(winUserId: number): void {
    const level = pastLevel(this.pastCalId);
    if (level)
      memory().past.fightPast(level.id, winUserId, swichPastFormation(this.getPastFormation(level).formationMsg));
  }

  // ---- fights in the dream chapters

  /** Opens the line-up for the next dream chapter, or for the last one when all are cleared. */
  fightDreamStart(): void {
    if (fights().getFightService(FightCMD.HEROMEMORY_DREAMWITHROB).isFighting) {
      fights().openFight(FightCMD.HEROMEMORY_DREAMWITHROB);
    } else if (memory().dream.mayFight(true)) getInstance('ViewControl').addPanel('AdChallengeControl', dreamAttack);
  }
  /** Asks for a dream fight, once the line-up is saved. */
  getDreamFightMsg(): void {
    const { memoryId: activityNum, state } = memory();
    if (!memory().dream.mayFight(true)) return;
    SocketControl.send(
      GET_DREAM_FIGHT_MSG,
      { passId: chapterToFight(state.passRecord), activityNum },
      this.getDreamFightMsgCall,
      this,
    );
  }
  getDreamFightMsgCall(
    { fightHero }: Replies[typeof GET_DREAM_FIGHT_MSG],
    { passId }: Requests[typeof GET_DREAM_FIGHT_MSG],
  ): void {
    if (fightHero.length) fights().beginCheck(FightCMD.HEROMEMORY_DREAMWITHROB, passId, false, fightHero);
    else console.warn('梦境历劫没有出战英雄', passId);
  }
}
register('HeroMemoryFightService', HeroMemoryFightService);

/** Reads a saved line-up: the formation, "@", and position:heroId pairs. */
function readTeam(text: string): TeamFields {
  const [formation = '', formationMsg = ''] = text.split('@');
  return { formationId: ParseData1(formation)[0] || DEFAULT_FORMATION, formationMsg };
}
