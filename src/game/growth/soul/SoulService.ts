import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, isGiven } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { quailtySort } from './dressing.ts';
import type { SoulInfo } from './SoulInfo.ts';
import { SoulWearing } from './SoulWearing.ts';

/** How many souls one request recycles at most, when the player chooses them by quality. */
const MOST_BY_QUALITY = 99;

const returnsOf = (souls: readonly SoulInfo[]): string =>
  souls
    .map((it) => it.getRemoveStr())
    .filter(Boolean)
    .join('#');

/** War souls. This layer takes them back: by rebirth, or by recycling. */
export class SoulService extends SoulWearing {
  readonly SOUL_RECOVERY = 201946;
  readonly SOUL_BE_REBORN = 201947;

  /** The souls that are ticked in the bag's pop-up, in the order of the player's taps. */
  readonly #ticked = playerData(() => ({ souls: new Set<SoulInfo>() }));

  /** Whether the bag has no room for another soul. Worn souls take no room. Ours: the setting with the room. */
  isMaxPackage(): boolean {
    const room = getInstance('GameConfigControl').getValToNum('soul_max_num');
    return room > 0 && this.getFreeSouls().length >= room;
  }

  // ---- rebirth

  getRebornData(): SoulInfo[] {
    return this.soulInfo.filter((it) => it.getIsReborn()).sort(quailtySort);
  }
  beRebornAward(id: number): string {
    return this.getSoulBySoulId(id)?.getRebornStr() ?? '';
  }
  soulReborn(userSoulId: number): void {
    if (this.getSoulBySoulId(userSoulId))
      SocketControl.send(this.SOUL_BE_REBORN, { userSoulId }, this.soulRebornCall, this);
    else TipsControl.show(T.XUANZEZHANHUN);
  }
  soulRebornCall({ award, cost, userSoul }: Replies[201947]): void {
    MaterilDataManager.add(award, USEIngotMsg.ZHANHUN_REBORN_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.ZHANHUN_REBORN_SUB);
    if (userSoul) this.getSoulBySoulId(userSoul.id)?.upSoulData(userSoul);
    getInstance('PowerUtil').refreshPower();
    getInstance('ShrineService').setBeRebornId(0);
    this.announce(MsgCMD.SOUL_BE_REBORN_SUCCESS);
  }

  // ---- recycling

  /** Souls that nobody wears: untrained ones before trained ones, and the least valuable first. */
  getRecoveryData(): SoulInfo[] {
    return this.getFreeSouls().sort((a, b) => Number(a.getIsUp()) - Number(b.getIsUp()) || quailtySort(b, a));
  }
  #freeAmong(ids: readonly number[]): SoulInfo[] {
    return [...new Set(ids)].flatMap((id) => this.getSoulBySoulId(id) ?? []).filter((it) => it.getIsRemove());
  }
  recoveryAward(ids: readonly number[]): string {
    return returnsOf(this.#freeAmong(ids));
  }
  /** The souls of some qualities that can be recycled, and what they give. */
  canRecovery(qualities: ReadonlySet<number>): { award: string; idNum: number[] } {
    const souls = this.getRecoveryData()
      .filter((it) => qualities.has(it.getQuality()) && isGiven(it.getConfig()?.recover))
      .slice(0, MOST_BY_QUALITY);
    return { award: returnsOf(souls), idNum: souls.map(({ id }) => id) };
  }
  /** Recycles souls, except for those that can't be, such as worn ones. */
  recovery(ids: readonly number[]): void {
    const userSoulIdList = this.#freeAmong(ids)
      .map(({ id }) => id)
      .join(':');
    if (userSoulIdList) SocketControl.send(this.SOUL_RECOVERY, { userSoulIdList }, this.soulRecoveryCall, this);
    else TipsControl.show(T.XUANZEZHANHUN);
  }
  /** Recycles souls, but asks first if one of them was trained. */
  recoverBatch(ids: readonly number[]): void {
    const yes = () => this.recovery(ids);
    if (this.#freeAmong(ids).some((it) => it.getIsUp())) confirmTrained(yes);
    else yes();
  }
  soulRecoveryCall({ award }: Replies[201946], { userSoulIdList }: Requests[201946]): void {
    this.removeRecover();
    MaterilDataManager.add(award, USEIngotMsg.ZHANHUN_RECOVER_ADD, 1, true, true);
    for (const id of idsIn(userSoulIdList)) this.subSoul(id);
    this.announce(MsgCMD.SOUL_RECOVERY_SUCCESS);
  }

  // ---- the ticks in the bag's pop-up

  get recoverInfo(): SoulInfo[] {
    return [...this.#ticked.souls];
  }
  /** Ticks a soul, but asks first if it was trained. */
  getRecoverIsSelect(soul: SoulInfo): void {
    const yes = () => this.setRecoverInfo(soul);
    if (soul.getIsUp()) confirmTrained(yes);
    else yes();
  }
  setRecoverInfo(soul: SoulInfo): void {
    this.#ticked.souls.add(soul);
    Message.send(MsgCMD.SOUL_RE_SELECT_WON);
  }
  delRecoverInfo(soul: SoulInfo): void {
    this.#ticked.souls.delete(soul);
    Message.send(MsgCMD.SOUL_RE_SELECT_WON);
  }
  removeRecover(): void {
    this.#ticked.souls.clear();
  }
  /** What the ticked souls give. */
  getRecoverProp(): PropParsingTools[] {
    return PropParsingTools.PropParsing(returnsOf(this.recoverInfo));
  }
  soulRecovery(): void {
    this.recovery(this.recoverInfo.map(({ id }) => id));
  }
}
register('SoulService', SoulService);

function confirmTrained(yes: () => void): void {
  getInstance('ViewControl').addSmallPanel(makeView('ArenaTipPanel', { title: T.TISHI, content: T.SOULTISHI, yes }));
}
