import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { idsIn } from '../../core/parse.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Replies } from '../../schema/types.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { awardType, board } from '../arena/rank/boards.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import type { FightReport } from '../battle/fightTypes.ts';
import { tellChallenge, tellProgress, tellSweep, tellWin } from './feeds.ts';
import { isOwnWin, Ladder, tellFightOver } from './ladder/Ladder.ts';
import { leaderboard } from './ladder/ranking.ts';
import { Sweeps } from './ladder/Sweeps.ts';
import { mainTowerLineup } from './lineups.ts';
import { MAIN_TOWER } from './towers.ts';

const BABEL_CHALLENGE = 20602;
const BABEL_MOP_UP = 20603;
const BABEL_CLEAR_AWARD = 20604;

type Result = Replies[typeof BABEL_CHALLENGE];

/** The main tower. The adventure calls its `upDate` once a second, and that calls those of the other towers. */
export class TowerService extends Ladder {
  /** The floor to challenge; -1 when all are cleared, so count floors with `cleared`. Only the server moves it. */
  plies_id = 0;
  /** True until the first fight in the main tower or a camp tower. */
  isFirstTz = true;
  /** The player wants no more reminders that a sweep isn't free. */
  isOrderWid = false;

  readonly ranking = leaderboard(board.tower);
  protected readonly lineup = mainTowerLineup;
  readonly sweeps: Sweeps = new Sweeps(this, {
    free: 'mop_up_num',
    paid: 'mop_up_num_buy',
    prices: 'mop_up_num_cost',
    send: () => SocketControl.send(BABEL_MOP_UP, {}, this.mopUpCall, this),
  });

  constructor() {
    super(MAIN_TOWER, BABEL_CLEAR_AWARD);
    TimeUtil.pushZeroPointFunction(() => this.sweeps.newDay(), this);
  }

  get next(): number {
    return this.plies_id;
  }

  getMsgCall({ userBabelModel, mopUpCount }: Replies[1000267]): void {
    if (!userBabelModel) {
      console.warn('Push 1000267 has no tower');
      return;
    }
    this.plies_id = userBabelModel.pliesId;
    this.claimed = new Set(idsIn(userBabelModel.awardMsg));
    this.sweeps.mopUpCount = mopUpCount;
    Message.send(MsgCMD.TOWER_MSG);
    tellProgress();
  }

  override upDate(): void {
    super.upDate();
    getInstance('TowerSubService').upDate();
    getInstance('TowerNightMareService').upDate();
    Message.send(MsgCMD.TOWER_TIME_REFRESH);
  }

  /** With `isSub`, the other towers count too. */
  getRed(isSub = true): boolean {
    if (!this.isUnlocked) return false;
    if (this.tongGuanRed() || this.rankRed() || getInstance('HeavenWarTokenService').redHandler()) return true;
    return isSub && (getInstance('TowerSubService').getRed() || getInstance('TowerNightMareService').redHandle());
  }
  rankRed(): boolean {
    return getInstance('RankService').getTypeRed(awardType.tower);
  }

  // ---- fights

  protected isCanAuto(isTip: boolean): boolean {
    const needed = getInstance('GameConfigControl').getValToNum('auto_fight_bable');
    if (isTip && this.cleared < needed) TipsControl.show(fillIn(T.TOWER_AUTO_LOCKED, [needed]));
    return this.cleared >= needed;
  }

  challengeStart(): void {
    const { isAuto } = this;
    const lineups = getInstance('FightDmblService');
    // `whenTold` gives up after some seconds, or when the player moves on. Then an automatic climb tries again.
    if (!lineups.told.isKnown) this.armCountdown();
    lineups.whenTold(() => this.#begin(isAuto));
  }
  #begin(isAuto: boolean): void {
    if (!this.nextFloor) return;
    const isBackground = this.takeBackground(isAuto);
    getInstance('FightControl').beginCheck(this.fightType, this.plies_id, false, undefined, isBackground);
    tellFightOver();
  }

  challenge(report: FightReport, fightRounds: number): void {
    this.sendReport(BABEL_CHALLENGE, { ...report, fightRounds }, (reply) => this.#challengeCall(reply, report));
  }
  #challengeCall(reply: Result, report: FightReport): void {
    const isWin = isOwnWin(report);
    if (isWin) this.#climb(reply);
    this.showResult(isWin, reply.award);
    if (isWin) tellWin();
    tellChallenge(this.cleared);
    tellFightOver();
  }

  /** Reports a win without a fight. The server decides by the floor's row whether that counts. */
  protected override isCanJump(): boolean {
    if (this.nextFloor?.directVictory !== 1) return false;
    const claim = { randomSeed: 0, fightMap: '', winUserId: getInstance('UserDataModel').user_id, fightRounds: 0 };
    this.sendReport(BABEL_CHALLENGE, claim, (reply) => this.#directVictoryCall(reply));
    return true;
  }
  #directVictoryCall(reply: Result): void {
    this.#climb(reply);
    getInstance('ViewControl').addSmallPanel(makeView('TowerWinUi', reply.award), -1, false, true);
    tellWin();
    tellChallenge(this.cleared);
  }

  #climb({ newPliesId, award }: Result): void {
    this.plies_id = newPliesId;
    MaterilDataManager.add(award, USEIngotMsg.BABEL_CHALLENGE, SILENT);
  }

  mopUpCall(reply: Replies[typeof BABEL_MOP_UP]): void {
    this.sweeps.mopUpCall(reply);
    tellSweep(reply.award);
  }
}
register('TowerService', TowerService);
