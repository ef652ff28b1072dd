import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../../game/common/cost.ts';
import type { Replies, Requests, Row, UserTurntableInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { noTotals, type StarTotals } from './attributes.ts';
import type { HyXpRefine } from './HyXpRefine.ts';
import { MAPS, sitesOf } from './pieces.ts';

const REFINE_FEATURE = 80;
const TOP = 'max';
const TOO_FEW = 21;

type RefineRow = Readonly<Row<'zwsdRefineConfig'>>;

const currentMap = (): number => getInstance2('HuanYuXingPanService').hyxpIndex;
const noLevels = (map: number): number[] => Array.from({ length: sitesOf(map) }, () => 0);

/** Refines the sites of the star maps, always the lowest one. The attributes for it are shown, but reach no hero. */
export class HyXpRefineService extends BaseControl<HyXpRefine> {
  readonly TONGBU = 33880;

  readonly #state = playerData(() => ({
    /** By map, the level of each site. */
    levels: Object.fromEntries(MAPS.map((map) => [map, noLevels(map)])) as Record<number, readonly number[]>,
  }));

  constructor() {
    super('HyXpRefine', REFINE_FEATURE);
    addViewMsg(ViewCMD.ZWSDREFINE, this);
  }

  /** Called after the login. */
  msgInit(maps: readonly UserTurntableInfo[]): void {
    for (const { id, placeLv } of maps) {
      for (const [site = 0, lv = 0] of ParseData(placeLv)) this.#setLevel(id, site, lv);
    }
  }
  #setLevel(map: number, site: number, lv: number): void {
    const { levels } = this.#state;
    this.#state.levels = { ...levels, [map]: this.levelsOf(map).map((it, i) => (i + 1 === site ? lv : it)) };
  }
  levelsOf(map: number): readonly number[] {
    return this.#state.levels[map] ?? [];
  }
  getRefinelv(site: number): number {
    return this.levelsOf(currentMap())[site - 1] ?? 0;
  }

  /** The site that is refined next: the first of those with the lowest level. */
  get location(): number {
    const levels = this.levelsOf(currentMap());
    return levels.indexOf(Math.min(...levels)) + 1;
  }
  #rowOf(map: number, siteId: number): RefineRow | undefined {
    const lv = this.levelsOf(map)[siteId - 1] ?? 0;
    return Table.findArrByObj('zwsdRefineConfig', { type: map, siteId, lv })[0];
  }
  /** The cost of the next refining; "max" if all sites are at their last level. */
  getCost(): string {
    const row = this.#rowOf(currentMap(), this.location);
    return row?.nextId === -1 ? TOP : (row?.cost ?? '0');
  }
  get isTop(): boolean {
    return this.getCost() === TOP;
  }
  /** What the next site adds to the hit points after its refining. */
  getShuXing(): string {
    const row = this.#rowOf(currentMap(), this.location);
    const next = row && row.nextId !== -1 ? Table.get('zwsdRefineConfig', row.nextId) : row;
    return `${next?.hpPercent ?? 0}%`;
  }

  /** The bonuses for maps whose sites have all reached a certain level. */
  getSuitArr(): readonly Readonly<Row<'zwsdRefineSuitConfig'>>[] {
    return Table.findArrByObj('zwsdRefineSuitConfig', { type: currentMap() });
  }
  /** The bonus of the map on view; 0: none. Sites are refined in turn, so the last one has the lowest level. */
  get activationId(): number {
    const lv = this.levelsOf(currentMap()).at(-1);
    return this.getSuitArr().find(({ classLv }) => classLv === lv)?.id ?? 0;
  }
  /** What the refined sites of a map add up to. */
  sxData(map = currentMap()): StarTotals {
    const totals = noTotals();
    for (const i of this.levelsOf(map).keys()) {
      const row = this.#rowOf(map, i + 1);
      for (const key of ['hpPercent', 'atkPercent', 'defPercent'] as const) totals[key] += row?.[key] ?? 0;
    }
    return totals;
  }

  refine(): void {
    const cost = this.getCost();
    if (cost === TOP) TipsControl.show(T.MAX_LV);
    else if (cost === '0' || checkCost(cost, { tip: TOO_FEW })) {
      const fields = { type: currentMap(), location: this.location };
      SocketControl.send(this.TONGBU, fields, this.startWJSDFightCall, this);
    }
  }
  /** The reply of a refining. */
  startWJSDFightCall({ cost }: Replies[33880], { type, location }: Requests[33880]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE);
    const row = this.#rowOf(type, location);
    const next = row && row.nextId !== -1 ? Table.get('zwsdRefineConfig', row.nextId) : undefined;
    if (next) this.#setLevel(type, location, next.lv);
    Message.send(MsgCMD.ZWSD_REFINE);
    TipsControl.show(T.JINGLIANCHENGGONG);
    getInstance('PowerUtil').refreshPower();
  }
}
register('HyXpRefineService', HyXpRefineService);
