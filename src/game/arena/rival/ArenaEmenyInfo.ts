import { getInstance } from '../../../core/registry.ts';
import type { ArenaEnemyInfo, Mount } from '../../../schema/types.ts';
import { countNpcPower, isNpcRival, npcRivalOf } from './npcRivals.ts';

const NPC_HEAD = 'image/HeroHead/man_herocircle_1.png';

/** A rival as a mode knows him. Only the first four fields are known in every mode. */
export type RivalSource = Pick<ArenaEnemyInfo, 'userId' | 'name' | 'sexId' | 'fashion'> &
  Partial<ArenaEnemyInfo> & { mountSkinId?: number };

/** A reply that may tell which mount a rival rides. */
export interface RiderReply {
  rideMount?: Pick<Mount, 'mountId' | 'mountHxStage'> | undefined;
}

/** The mount that a reply names. Without a form (`mountHxStage`) it doesn't show. */
export const riddenMount = ({ rideMount }: RiderReply = {}): { mount: number; mountHxStage: number } | undefined =>
  rideMount?.mountId && rideMount.mountHxStage
    ? { mount: rideMount.mountId, mountHxStage: rideMount.mountHxStage }
    : undefined;

export function headOfRival({ userId, fashion, sexId }: Pick<RivalSource, 'userId' | 'fashion' | 'sexId'>): string {
  if (isNpcRival(userId)) return npcRivalOf(userId)?.head ?? NPC_HEAD;
  return getInstance('LeadActorService').getHeadImage(fashion, sexId);
}

/** Who a rival is and how he looks. A battle takes him as the enemy's lead. */
export class ArenaEmenyInfo {
  /** Below 0 for rivals that the computer plays. */
  readonly userId: number;
  readonly name: string;
  readonly sexId: number;
  readonly fashion: number;
  readonly serverId: number;
  readonly frameId: number;
  /** Combat power. */
  readonly fightNum: number;
  /** Points and place in the arena. */
  readonly integral: number;
  readonly rank: number;
  readonly headImage: string;
  mount = 0;
  mountHxStage = 0;
  mountSkinId: number;

  constructor(source: RivalSource) {
    const { userId } = source;
    this.userId = userId;
    this.name = source.name;
    this.sexId = source.sexId;
    this.fashion = source.fashion;
    this.serverId = source.serverId ?? 0;
    this.frameId = source.frameId ?? 0;
    this.integral = source.integral ?? 0;
    this.rank = source.rank ?? 0;
    this.mountSkinId = source.mountSkinId ?? 0;
    this.fightNum = isNpcRival(userId) ? countNpcPower(npcRivalOf(userId)?.npc) : (source.fightNum ?? 0);
    this.headImage = headOfRival(source);
  }

  /** Takes the rival's mount from a reply. One that names none leaves it as it is. */
  rushMount(reply?: RiderReply): void {
    Object.assign(this, riddenMount(reply));
  }
  getNameStr(): string {
    return this.name;
  }
}
