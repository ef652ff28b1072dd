import { idsIn, ParseData1 } from '../../core/parse.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance2, register } from '../../core/registry.ts';
import { textSetting } from '../../core/settings.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { canPay } from '../../game/common/cost.ts';
import { TeamSet } from '../../game/lineup/modes/teamSet.ts';
import type { DeployInfo, Replies } from '../../schema/types.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { addViewMsg, ViewCMD } from '../../ui/viewIds.ts';
import { BOSSES, isDayOf, TEMPLES } from './rules.ts';
import { MAPS, sitesOf } from './starmap/pieces.ts';
import type { ZiWeiShenDian } from './ZiWeiShenDian.ts';

export const TEMPLE_FEATURE = 79;
export const BOSS_FEATURE = 80;

const copy = () => getInstance2('ShenDianCopyService');
const records = () => getInstance2('ZwSdRecordService');
const starMap = () => getInstance2('HuanYuXingPanService');

/** The star temple: its one team, and its red dots. Floors, bosses and star maps have services of their own. */
export class ZiWeiShenDianService extends BaseControl<ZiWeiShenDian> {
  /** The team that fights floors and bosses. */
  readonly team = new TeamSet({ count: 1 });
  readonly #state = playerData(() => ({
    /** Temples and bosses with news about their first clears. */
    redDot: [] as readonly number[],
  }));

  constructor() {
    super('ZiWeiShenDian', TEMPLE_FEATURE);
    addViewMsg(ViewCMD.ZHIWEISHENDIAN, this);
  }
  override redHandler(): boolean {
    return this.getZwSdRed();
  }

  /** Called after the login. */
  loginPush(push: Replies[1000101]): void {
    this.team.store([push.deployModel]);
    this.#state.redDot = idsIn(push.redDot);
    starMap().getMsg(push.equipMap, push.destiny, push.weekNum);
    copy().msgInit(push.basicsNumber, push.privilegeNumber, push.templeMap);
    getInstance2('WjSdBossService').msgInit(push.maxMap);
  }

  get deployModel(): Readonly<DeployInfo> {
    return this.team.recordOf(1);
  }

  // ---- red dots

  /** The red dot of the star temple. The bosses don't count for it. */
  getZwSdRed(): boolean {
    return this.copyRed(0, true) || MAPS.some((map) => this.hyxpRed(map));
  }

  /** Whether attempts are left or a first clear has news. A temple's dot lights on its days only, `type` 0 on any. */
  copyRed(type: number, isCopy: boolean): boolean {
    if (!isCopy || !this.isCanOpen()) return false;
    if (type !== 0 && !isDayOf(type, TimeUtil.getWeek())) return false;
    return this.currentManZu() || this.firstRed(type, isCopy);
  }
  currentManZu(): boolean {
    return copy().attempts.hasFree;
  }

  /** Whether an award for a first clear can be claimed; `type` 0 stands for all temples, or for all bosses. */
  firstRed(type: number, isCopy: boolean): boolean {
    const types: readonly number[] = type ? [type] : isCopy ? TEMPLES : BOSSES;
    return types.some((it) => this.#state.redDot.includes(it) || records().hasClaimable(it));
  }
  /** The player has seen the news. */
  changeRedDot(type: number): void {
    this.#state.redDot = this.#state.redDot.filter((it) => it !== type);
  }

  hyxpRed(map: number): boolean {
    return this.posRed(map) || this.upLvRed(map);
  }
  /** Whether a site's piece can be advanced, or a free site has a piece to wear. 0 stands for any map or site. */
  posRed(map = 0, site = 0): boolean {
    const worn = starMap().getXingChenEquipBySiteId(site, map);
    if (worn) return getInstance2('ZwSdEquipUpLvService').canAdvance(worn);
    if (map === 0 || site !== 0) return starMap().getBattleArr({ siteId: site, type: map }).length > 0;
    const taken = starMap().wornSites(map);
    return starMap()
      .getXingChenEquipArrByType(map)
      .some(({ siteId }) => siteId <= sitesOf(map) && !taken.has(siteId));
  }
  /** Whether a map has levels left and the player something to strengthen it with; 0 stands for any map. */
  upLvRed(map = 0): boolean {
    if (!map) return MAPS.some((it) => this.upLvRed(it));
    if (getInstance2('ZwSdUpLvService').isTop(map)) return false;
    const item = ParseData1(textSetting('zwsd_cost_prop'))[map - 1];
    return (item && canPay(`${item}:${itemType.prop}:1`)) || starMap().getNotWearEquip(map).length > 0;
  }
}
register('ZiWeiShenDianService', ZiWeiShenDianService);
