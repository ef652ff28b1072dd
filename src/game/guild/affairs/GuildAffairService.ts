import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row, UserAffairInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canPay, checkCost, totalOf } from '../../common/cost.ts';
import { Redeal } from '../../common/Redeal.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { type Affair, affairState, inDisplayOrder, stateOf } from './affair.ts';

const MSG = 31718;
const START = 31719;
const RECEIVE = 31720;
const FLUSH = 31721;
const UPGRADE = 31722;
const ONCE = 31731;

const TOO_FEW = 21;
/** From this quality on, the player is asked before an affair that he hasn't started is dealt anew. */
const RARE = 4;
const FIRST_LOOK = 'guildAffairFirst';

type LevelRow = Readonly<Row<'associationAffairLvConfig'>>;

/** The affairs that the player runs for his guild, and how good he is at them. */
export class GuildAffairService {
  /** The player's affairs, in the order of the design table. */
  affairArr: readonly Affair[] = [];
  /** How often affairs were dealt anew today. */
  refreshNum = 0;
  /** The id of the player's level in `associationAffairLvConfig`, and his experience towards the next one. */
  affair_lv = 0;
  affair_exp = 0;
  readonly #redeal = new Redeal(FLUSH, (gaveUp) => SocketControl.fetch(MSG, this.getMsgCall, this, null, gaveUp));

  constructor() {
    TimeUtil.pushZeroPointFunction(this.#dayBegins, this);
  }
  #dayBegins(): void {
    this.refreshNum = 0;
    Message.send(MsgCMD.GUILD_AFFAIR_GET_MSG);
  }

  getMsgCall(state: Replies[1000294] | undefined): void {
    if (!state) return;
    this.refreshNum = state.refreshNum;
    this.#deal(state.arrair);
  }
  #deal(records: readonly UserAffairInfo[]): void {
    this.#redeal.told();
    this.affairArr = Table.getAll('associationAffairConfig').flatMap((config) =>
      records.filter(({ affairId }) => affairId === config.id).map(({ id, state }) => ({ config, id, time: state })),
    );
    Message.send(MsgCMD.GUILD_AFFAIR_GET_MSG);
  }
  #moved(record: UserAffairInfo | undefined): void {
    if (record) this.#setTime([record.id], record.state);
  }
  #setTime(ids: readonly number[], time: number): void {
    this.affairArr = this.affairArr.map((it) => (ids.includes(it.id) ? { ...it, time } : it));
  }

  getArr(): Affair[] {
    return inDisplayOrder(this.affairArr);
  }
  /** How many affairs the player hasn't started. */
  notPerformed(): number {
    return this.affairArr.filter((it) => stateOf(it) === 'idle').length;
  }
  /** The affairs that are done, and whose award waits. */
  get collectable(): Affair[] {
    return this.affairArr.filter((it) => stateOf(it) === 'collectable');
  }
  get collected(): number {
    return this.affairArr.filter((it) => stateOf(it) === 'collected').length;
  }

  // ---- running them

  start(affairId: number): void {
    SocketControl.send(START, { affairId }, this.startCall, this);
  }
  startCall({ arrair }: Replies[typeof START]): void {
    this.#moved(arrair);
    Message.send(MsgCMD.GUILD_AFFAIR_START);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.MENGPAISHIWU, 1);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award: '', type: affairType.guildAffairs });
  }

  receive(affairId: number): void {
    SocketControl.send(RECEIVE, { affairId }, this.receiveCall, this);
  }
  receiveCall({ arrair, award }: Replies[typeof RECEIVE]): void {
    this.#moved(arrair);
    MaterilDataManager.add(award, USEIngotMsg.GUILD_AFFAIR_AWARD);
    Message.send(MsgCMD.GUILD_AFFAIR_GET_MSG);
  }

  once(): void {
    const ids = this.collectable.map(({ id }) => id);
    if (ids.length) SocketControl.send(ONCE, { affairIds: ids.join(':') }, this.onceCall, this);
    else TipsControl.show(T.GUILDAFFAIR5);
  }
  onceCall({ award }: Replies[typeof ONCE], { affairIds }: Requests[typeof ONCE]): void {
    this.#setTime(idsIn(affairIds), affairState.collected);
    MaterilDataManager.add(award, USEIngotMsg.GUILD_AFFAIR_AWARD);
    Message.send(MsgCMD.GUILD_AFFAIR_GET_MSG);
  }

  // ---- getting other affairs

  /** How often affairs can be dealt anew on one day. */
  get association_flush_max(): number {
    return numberSetting('association_affair_num');
  }
  /** The price for dealing anew all affairs that aren't started. */
  get flushCost(): string {
    return totalOf(textSetting('association_affair_cost'), this.notPerformed());
  }
  flushBtn(): void {
    const isRare = this.affairArr.some((it) => stateOf(it) === 'idle' && it.config.quality >= RARE);
    if (!this.notPerformed()) TipsControl.show(`${T.GUILDAFFAIR7}！`);
    else if (!isRare) this.openAffairFlush();
    else {
      const question = makeView('BountyTipUI', this.openAffairFlush, this, `${T.GUILD_AFFAIR_RARE}？`);
      getInstance('ViewControl').addSmallPanel(question);
    }
  }
  openAffairFlush(): void {
    getInstance('ViewControl').addSmallPanel(makeView('GuildAffairFlush'));
  }
  isCanCost(): boolean {
    if (this.refreshNum < this.association_flush_max) return checkCost(this.flushCost, { tip: TOO_FEW });
    TipsControl.show(`${T.GUILDAFFAIR6}!`);
    return false;
  }
  flush(): void {
    if (this.#redeal.mayRefresh()) SocketControl.send(FLUSH, {}, this.flushCall, this, this.#redeal.failed);
  }
  flushCall({ cost, arrair }: Replies[typeof FLUSH]): void {
    this.refreshNum++;
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_AFFAIR_COST);
    this.#deal(arrair);
  }

  // ---- the player's level in running affairs

  get level(): LevelRow | undefined {
    return Table.get('associationAffairLvConfig', this.affair_lv) ?? undefined;
  }
  /** The next level, and the experience that it takes; none at the top. */
  get nextLevel(): { row: LevelRow; need: number } | undefined {
    const { level } = this;
    const row = level && Table.get('associationAffairLvConfig', level.next);
    return level && row ? { row, need: row.exp - level.exp } : undefined;
  }
  upgrade(): void {
    const { level, nextLevel } = this;
    if (!level || !nextLevel) return;
    const experience = `1:${itemType.guildAffair}:1`;
    if (this.affair_exp < nextLevel.need) {
      new PropParsingTools(experience).addSource();
      TipsControl.showById(TOO_FEW);
    } else if (checkCost(level.cost, { tip: TOO_FEW })) SocketControl.send(UPGRADE, {}, this.upgradeCall, this);
  }
  upgradeCall({ cost, affairExp, affairLv }: Replies[typeof UPGRADE]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.GUILD_AFFAIR_COST);
    this.affair_exp = affairExp;
    this.affair_lv = affairLv;
    Message.send(MsgCMD.GUILD_AFFAIR_GET_MSG);
  }

  // ---- red dots

  affairRed(): boolean {
    const { level, nextLevel } = this;
    return level !== undefined && nextLevel !== undefined && this.affair_exp >= nextLevel.need && canPay(level.cost);
  }
  /** Whether an affair is done, the player hasn't looked at the affairs today, or his level in them can rise. */
  getRed(): boolean {
    const hasLooked = TimeUtil.isSameDay(Number(getStorage(FIRST_LOOK)));
    return this.collectable.length > 0 || !hasLooked || this.affairRed();
  }
  /** Called when the player looks at the affairs. */
  looked(): void {
    if (!TimeUtil.isSameDay(Number(getStorage(FIRST_LOOK)))) setStorage(FIRST_LOOK, String(TimeUtil.now()));
  }
}
register('GuildAffairService', GuildAffairService);
