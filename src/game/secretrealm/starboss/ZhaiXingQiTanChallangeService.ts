import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { BraveTrialCombatZhaiXingInfo, HeroInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { FightHeroInfo } from '../../battle/core/FightHeroInfo.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { whileHere } from '../../common/whileHere.ts';

const RECORDS = 33381;
const START = 33382;
const REPORT = 33383;

const boss = () => getInstance('ZhaiXingQiTanService');
const fights = () => getInstance('FightControl');

/** The fights against the star-picking boss, and who has cleared a tier before. */
export class ZhaiXingQiTanChallangeService {
  combatRecord: readonly BraveTrialCombatZhaiXingInfo[] = [];
  #teams = new Map<number, readonly HeroInfo[]>();
  /** The activity and the tier of the running fight. By its end, the player may look at another activity. */
  #fight = { activityNum: 0, tierId: 0 };

  /** Begins a fight, once the line-up is saved. */
  startFight(): void {
    const { activityId: activityNum, tier: tierId } = boss();
    if (!activityNum || !boss().runOf()) {
      TipsControl.show(T.STAR_BOSS_CLOSED);
      return;
    }
    this.#fight = { activityNum, tierId };
    SocketControl.send(START, { activityNum }, this.startFightCall, this);
  }
  startFightCall({ fightHero }: Replies[typeof START]): void {
    if (fightHero.length) fights().beginArena(FightCMD.ZHAIXINGQITAN, fightHero);
  }

  /** The challenges that are left in the activity of the last fight. */
  get left(): number | undefined {
    return boss().stateOf(this.#fight.activityNum)?.challengeNum;
  }
  /** Reports a fight, with the health that is left of the tier's team. NPCs who had fallen before weren't there: 0. */
  challenge(result: FightReport, bout: number, enemies: readonly FightHeroInfo[]): void {
    const npcHp = ParseData(Table.get('zhaixingWarConfig', this.#fight.tierId)?.npc).map(([id = 0, position = 0]) => {
      // The ids of the enemy's units are their positions with a minus sign.
      const { hp = 0 } = enemies.find((unit) => unit.data.npcId === id && unit.id === -position) ?? {};
      return `${id}:${position}:${Math.max(0, Math.floor(hp))}`;
    });
    const report = { ...this.#fight, ...result, bout, npcHp: npcHp.join('#') };
    SocketControl.send(REPORT, report, this.challengeCall, this, this.openLose);
  }
  challengeCall(reply: Replies[typeof REPORT], { activityNum }: Requests[typeof REPORT]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.DAYCOPY_CHALLENGE, SILENT);
    boss().refreshData(activityNum, reply);
    fights().openWin(FightCMD.ZHAIXINGQITAN, reply.award);
  }
  openLose(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.ZHAIXINGQITAN);
  }
  /** Leads back from a fight. */
  open(): void {
    if (!boss().runOf(this.#fight.activityNum)) return;
    getInstance('ActivityControl').openByAcitvityId(this.#fight.activityNum);
    getInstance('ViewControl').addPanel('ZhaiXingQiTanChallengeControl');
  }

  /** Shows who has cleared a tier. */
  getRecond(tierId: number): void {
    const { activityId: activityNum } = boss();
    if (activityNum) SocketControl.sendChoice(RECORDS, { activityNum, tierId }, whileHere(this.recordCall), this);
  }
  recordCall({ combatRecord, combatRecordMap }: Replies[typeof RECORDS]): void {
    this.combatRecord = combatRecord;
    this.#teams = new Map(combatRecordMap.map(({ userId, userHero }) => [userId, userHero]));
    getInstance('ViewControl').addSmallPanel(makeView('ZhaiXingQiTanRecordUI'));
  }
  getDataByUserId(userId: number): readonly HeroInfo[] | undefined {
    return this.#teams.get(userId);
  }
}
register('ZhaiXingQiTanChallangeService', ZhaiXingQiTanChallangeService);
