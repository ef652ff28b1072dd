import { type EventId, Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { context } from '../../../engine/background.ts';
import type { BackFightHeroInfo, UserWakanInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { afterTyping } from '../../battlestage/results/openResult.ts';
import { bonusLines, signed } from '../../collection/bonusLines.ts';
import { isWatching } from '../../common/verdict.ts';
import { TIP } from '../../lineup/tips.ts';
import type { TrialRuns } from './TrialRuns.ts';

export interface Buff {
  /** The id of the buff's row in `talentConfig`. */
  id: number;
  name: string;
  icon: string;
  intro: string;
}

/** What the server sends before a fight. */
interface FightMessage {
  userFightHero: readonly BackFightHeroInfo[];
  /** Buffs to choose from, ids joined by "#". */
  buff: string;
  LastFightPowerUtil?: UserWakanInfo | undefined;
}
interface ChoiceMessage {
  userFightHero: readonly BackFightHeroInfo[];
  lastFightPowerUtil?: UserWakanInfo | undefined;
}

interface StepOptions {
  fightType: number;
  /** How many seconds the player has for the choice. */
  readTime: number;
  /** The events that tell that a fight message has come, and that a choice is over. */
  events: { arrived: EventId; chosen: EventId };
}

/** How many ms before the deadline a buff is chosen for the player. After it, the server ends the run. */
const SPARE = 1500;
/** Five heroes on the grid, and the support hero. */
const MOST_HEROES = 6;

function buffOf(id: number): Buff {
  const { name = '', icon = '', intro = '' } = Table.get('talentConfig', id) ?? {};
  return { id, name, icon, intro };
}

/** What a buff adds to attributes. A value that several of them share is told once. */
const gainsOf = ({ id }: Buff): Set<string> => new Set(bonusLines(Table.get('talentConfig', id) ?? {}).map(signed));

/**
 * The step before every fight of a purgatory trial: the server sends the team, and on some levels buffs, of which the
 * player chooses one against the clock. A trial extends it with its requests, whose replies go to `fightReady` and
 * `choiceTaken`, and their refusals to `noFight` and `choiceRefused`.
 */
export abstract class BuffStep {
  readonly options: StepOptions;
  readonly #state = playerData(() => ({
    choice: 'none' as 'none' | 'open' | 'sent',
    level: 0,
    buffs: [] as readonly Buff[],
    selectId: 0,
    /** When the time for the choice began. */
    startTime: 0,
    /** When the last fight message came, on the server's clock. */
    getBuffTime: 0,
    mana: undefined as UserWakanInfo | undefined,
    isGoingOn: false,
    /** Whether a fight was requested. After an error, of which the player has read, a late reply starts no fight. */
    isAwaited: false,
  }));

  constructor(options: StepOptions) {
    this.options = options;
  }

  /** The level to fight; 0 or less if there is none. */
  protected abstract nextLevel(): number;
  /** All heroes in the saved line-up, including the borrowed one. */
  protected abstract heroIds(): readonly number[];
  protected abstract requestFight(level: number): void;
  protected abstract requestBuff(buffId: number, level: number): void;
  protected abstract get runs(): TrialRuns;

  get getBuffTime(): number {
    return this.#state.getBuffTime;
  }
  /** The mana that the team has kept from the last fight. */
  getLastFightPowerUtil(): UserWakanInfo | undefined {
    return this.#state.mana;
  }
  getBuffArr(): readonly Buff[] {
    return this.#state.buffs;
  }
  /** The buff that was chosen last, such as "全体暴击 +15%"; "" if there is none. */
  get chosenWords(): string {
    const buff = this.#state.buffs.find(({ id }) => id === this.#state.selectId);
    return buff ? [buff.name, ...gainsOf(buff)].join(' ') : '';
  }
  /** When a buff is chosen for the player. */
  get chooseBy(): number {
    return this.#deadline - SPARE;
  }
  get #deadline(): number {
    return this.#state.startTime + this.options.readTime * 1000;
  }

  /** Asks for the next fight. With `isGoingOn` it follows another one, and doesn't call a player back who has left. */
  getBuffAndFightMsg(isGoingOn = false): void {
    const [level, heroIds] = [this.nextLevel(), this.heroIds()];
    const hasTwins = new Set(heroIds).size < heroIds.length;
    this.#state.isGoingOn = isGoingOn;
    if (hasTwins) TipsControl.show(T.LIANYUTRIAL28);
    else if (heroIds.length > MOST_HEROES) TipsControl.showById(TIP.teamIsFull);
    this.#state.isAwaited = level > 0 && !hasTwins && heroIds.length <= MOST_HEROES;
    if (this.#state.isAwaited) this.requestFight(level);
    else this.#noFightFollows();
  }

  fightReady({ userFightHero, buff, LastFightPowerUtil: mana }: FightMessage, level: number): void {
    if (!this.#state.isAwaited) return;
    this.runs.begun();
    const now = TimeUtil.now();
    const ids = idsIn(buff).filter(Boolean);
    Object.assign(this.#state, { level, mana, getBuffTime: now, choice: 'none', isAwaited: false });
    if (!ids.length) {
      Message.send(this.options.events.arrived);
      this.#begin(userFightHero);
      return;
    }
    const startTime = now + 1000 - (now % 1000);
    Object.assign(this.#state, { buffs: ids.map(buffOf), choice: 'open', startTime });
    Message.send(this.options.events.arrived);
    TimeUtil.removeTimer(this);
    TimeUtil.addTimer(this);
    afterTyping(() => {
      if (this.#state.choice === 'open' && this.#state.startTime === startTime)
        getInstance('ViewControl').addSmallPanel(makeView('LianYuBuffSelect', this), -1, false, true);
    });
  }
  noFight(reason: string): void {
    TipsControl.show(reason, true);
    this.#state.isAwaited = false;
    this.#noFightFollows();
  }
  #noFightFollows(): void {
    if (this.#state.isGoingOn) this.runs.stopped();
    else this.leaveField();
  }

  /** Takes a buff. After the deadline, the run ends instead. */
  getSelectBuff({ id }: Buff): void {
    const { choice, level } = this.#state;
    if (choice !== 'open') return;
    if (TimeUtil.now() >= this.#deadline) {
      this.#endChoice();
      this.runs.quit();
      return;
    }
    this.#state.choice = 'sent';
    this.requestBuff(id, level);
  }
  choiceTaken({ userFightHero, lastFightPowerUtil: mana }: ChoiceMessage, buffId: number): void {
    const isAwaited = this.#state.choice === 'sent';
    Object.assign(this.#state, { selectId: buffId, mana });
    if (!isAwaited) return;
    this.#endChoice();
    this.#begin(userFightHero);
  }
  /**
   * A refused choice ends the run. If the server hasn't answered, or the connection is lost, the run stays open, and the
   * trial's button goes on with it.
   */
  choiceRefused(reason: string): void {
    TipsControl.show(reason, true);
    this.#endChoice();
    if (context().isUnanswered) this.#noFightFollows();
    else if (SocketControl.isCanSendMsg()) this.runs.quit();
  }
  #endChoice(): void {
    this.#state.choice = 'none';
    TimeUtil.removeTimer(this);
    Message.send(this.options.events.chosen);
  }

  /** One of the first two buffs, even if more are on offer. */
  getRandomBuffInfo(): Buff | undefined {
    const { buffs } = this.#state;
    return buffs[Math.floor(Math.random() * 2)] ?? buffs[0];
  }
  upDate(): void {
    const buff = this.getRandomBuffInfo();
    if (this.#state.choice !== 'open' || !buff) TimeUtil.removeTimer(this);
    // Without a connection, the run waits on the server, and the trial's button offers the choice again.
    else if (!SocketControl.isCanSendMsg()) this.#endChoice();
    else if (TimeUtil.now() >= this.chooseBy) this.getSelectBuff(buff);
  }

  #begin(fighters: readonly BackFightHeroInfo[]): void {
    const { fightType } = this.options;
    const { level, isGoingOn } = this.#state;
    const fights = getInstance('FightControl');
    const isAway = fights.getFightService(fightType).isQieChu || (isGoingOn && !isWatching(fightType));
    fights.beginCheck(fightType, level, false, fighters.length ? fighters : undefined, isAway);
  }

  /** Called by the trial at a run's end, which also ends its buff and a choice that is still open. */
  runEnded(): void {
    this.#state.selectId = 0;
    if (this.#state.choice !== 'none') this.#endChoice();
  }
  /** Closes the battlefield if no fight runs on it any more. */
  leaveField(): void {
    const fights = getInstance('FightControl');
    const { fightType } = this.options;
    if (!fights.getFightService(fightType).isFighting) fights.removeWinHandler(fightType);
  }
}
