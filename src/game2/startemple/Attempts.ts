import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { numberSetting, textSetting } from '../../core/settings.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { costItems } from '../../game/common/cost.ts';
import { privilegeType } from '../../game/shop/privileges/PrivilegedStoreService.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { refilled } from './rules.ts';

/** The kinds of attempts, in the order in which they are spent. */
export const attemptKind = { basic: 1, privilege: 2, item: 3 } as const;
export type AttemptKind = (typeof attemptKind)[keyof typeof attemptKind];

/** The attempts that floors and bosses of the star temple share. */
export class Attempts {
  readonly #state = playerData(() => ({ basicsNumber: 0, privilegeNumber: 0 }));

  get basicsNumber(): number {
    return this.#state.basicsNumber;
  }
  get privilegeNumber(): number {
    return this.#state.privilegeNumber;
  }
  /** The item that pays for an attempt when both pools are empty. */
  get item(): string {
    return textSetting('zwsd_atk_award');
  }
  get heldItems(): number {
    return costItems(this.item)[0]?.myNum ?? 0;
  }
  /** Whether an attempt is left that takes no item, for red dots. */
  get hasFree(): boolean {
    return this.basicsNumber > 0 || this.privilegeNumber > 0;
  }
  get left(): number {
    return this.basicsNumber + this.privilegeNumber + this.heldItems;
  }
  get isPrivileged(): boolean {
    return getInstance('PrivilegedStoreService').isActivation(privilegeType.starTemple);
  }

  set(counts: Partial<{ basicsNumber: number; privilegeNumber: number }>): void {
    Object.assign(this.#state, counts);
    Message.send(MsgCMD.ZWSD_CHALLENGE);
  }

  /** Called after the login. */
  init(basicsNumber: number, privilegeNumber: number): void {
    this.set({ basicsNumber, privilegeNumber });
  }

  /** The kind that is spent next. If none is left, or all are kept for running fights, the player is told. */
  choose(): AttemptKind | undefined {
    const kept = [getInstance2('ShenDianCopyService'), getInstance2('WjSdBossService')].map((it) => it.attemptKept);
    const isSpare = (kind: AttemptKind, left: number) => left > kept.filter((it) => it === kind).length;
    if (isSpare(attemptKind.basic, this.basicsNumber)) return attemptKind.basic;
    if (isSpare(attemptKind.privilege, this.privilegeNumber)) return attemptKind.privilege;
    if (isSpare(attemptKind.item, this.heldItems)) return attemptKind.item;
    TipsControl.show(kept.some(Boolean) ? T.TRY_KEPT : T.TIAOZHANCISHUBUZU);
    return undefined;
  }

  /** Takes an attempt from its pool. For the third kind, the item is taken as a cost elsewhere. */
  spend(kind: number): void {
    const { basicsNumber, privilegeNumber } = this;
    if (kind === attemptKind.basic) this.set({ basicsNumber: Math.max(basicsNumber - 1, 0) });
    if (kind === attemptKind.privilege) this.set({ privilegeNumber: Math.max(privilegeNumber - 1, 0) });
  }

  newDay(days: number): void {
    this.set({ basicsNumber: refilled(this.basicsNumber, numberSetting('zwsd_atk_num'), days) });
    if (this.isPrivileged) this.addPrivileged(days);
  }
  addPrivileged(days = 1): void {
    this.set({ privilegeNumber: refilled(this.privilegeNumber, numberSetting('zwsd_privilege_num'), days) });
  }
}
