import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { canAfford } from '../../../game/common/cost.ts';
import { isTopRow } from '../../../game/common/rowChain.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Row, UserModel } from '../../../schema/types.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    HEROSUPPORTUPSUCCESS: boolean;
  }
}

const SUPPORT_FEATURE = 68;
/** The number that names support in `initPower`. */
const SUPPORT_POWER = 12;
export const skillPositions = [1, 2, 3] as const;

type SkillRow = Readonly<Row<'skillConfig'>>;

/** One step of a support skill. */
export interface Tier {
  /** From 1. */
  lv: number;
  config: SkillRow | null;
  /** True once it is unlocked. */
  isLock: boolean;
  /** The name of the support level that unlocks it. */
  lockStr: string;
}

const facadeNames = ['supportIsCanOpen', 'supportIsShow', 'supportRedPoint', 'supportGetFightSkill'] as const;

/** The support level: it opens the tenth place of a line-up, raises all heroes and unlocks three skills. */
export class HeroSupportService {
  readonly UPSUPPORTLV = 30603;

  /** The support level; 0: support isn't unlocked. */
  supportLv = 0;

  constructor() {
    for (const name of facadeNames) setFunByName('PublicGame2Fun', name, this);
  }

  supportGetMsgCall({ heroSupportLv }: Pick<UserModel, 'heroSupportLv'>): void {
    this.supportLv = heroSupportLv;
    getInstance('PowerUtil').initPower(SUPPORT_POWER);
  }

  getConfig(lv = this.supportLv): Readonly<Row<'heroSupportConfig'>> | undefined {
    return Table.getAll('heroSupportConfig').find((row) => row.lv === lv);
  }
  /** The cost of the next level; undefined at the last one. */
  get nextCost(): string | undefined {
    const row = this.getConfig();
    return row && !isTopRow(row) ? row.cost : undefined;
  }
  supportGetAtt(): Record<'hp' | 'atk' | 'def', number> {
    const { hp = 0, atk = 0, def = 0 } = this.getConfig() ?? {};
    return { hp, atk, def };
  }

  supportIsShow(isTip = false): boolean {
    return getInstance('OpenService').isCanOpen(SUPPORT_FEATURE, isTip);
  }
  supportIsCanOpen(isTip = false): boolean {
    return this.supportIsShow(isTip) && this.supportLv >= 1;
  }
  supportRedPoint(isTip = false): boolean {
    const cost = this.nextCost;
    if (!this.supportIsShow() || cost === undefined) return false;
    return canAfford(cost, isTip);
  }

  upLv(): void {
    if (this.supportRedPoint(true)) SocketControl.send(this.UPSUPPORTLV, null, this.upLvCall, this);
  }
  /** Counts the new level itself, because the reply doesn't tell it. */
  upLvCall({ cost }: Replies[30603]): void {
    this.supportLv++;
    MaterilDataManager.sub(cost, USEIngotMsg.SUPPORTUPSUB);
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.HEROSUPPORTUPSUCCESS, this.supportLv === 1);
    Message.send(MsgCMD.RUSH_HERO_RED);
  }

  getSkillDataByPosId(position: number): Tier[] {
    const pairs = ParseData(getInstance('GameConfigControl').getVal(`hero_support_skill${position}`));
    return pairs.flatMap(([need = 0, skillId], i) => {
      if (skillId === undefined) return [];
      const config = Table.get('skillConfig', skillId);
      return [{ lv: i + 1, config, isLock: this.supportLv >= need, lockStr: this.getConfig(need)?.name ?? '' }];
    });
  }
  /** The highest tier that is unlocked, or else the first. */
  getSkillByLv(position: number): Tier | undefined {
    const tiers = this.getSkillDataByPosId(position);
    return tiers.findLast(({ isLock }) => isLock) ?? tiers[0];
  }
  /** The support skills, which the supporting hero has in battle beside his own. */
  supportGetFightSkill(): SkillRow[] {
    return skillPositions.flatMap((position) => {
      const tier = this.getSkillByLv(position);
      return tier?.isLock && tier.config ? [tier.config] : [];
    });
  }
}
register('HeroSupportService', HeroSupportService);
