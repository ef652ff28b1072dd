/*
 * Keeps the soul's level and works out from the config tables what that level gives: attributes,
 * unlocked talents and the price of the next step. The level is the one value held here, set by
 * `initData` and by the reply to an upgrade; the rest is looked up anew at each call, so a new
 * level shows at once. An upgrade goes from `upLv` through the server to `#levelUp`, which then
 * tells the views and the red dots.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { isTopRow } from '../../common/rowChain.ts';
import type { Share } from '../../hero/power/shares.ts';

const LEVEL_UP = 33326;
const FEATURE = 47;

export type SoulRow = Readonly<Row<'soulMilitaryConfig'>>;

/** The soul that blesses the player in the city war: the heroes with whom he attacks have its attributes and skills. */
export class DefenseSoulService extends BaseControl {
  readonly #state = playerData(() => ({ lv: 0 }));

  constructor() {
    super('DefenseSoulUi', FEATURE);
  }

  initData(level: number): void {
    this.#state.lv = level;
  }
  getNowLv(): number {
    return this.#state.lv;
  }
  /**
   * Without a row for the level, the bonuses are zeros, so callers needn't check.
   */
  getNowAdd(): Pick<SoulRow, 'atk' | 'hp' | 'def'> {
    return Table.findArrByObj('soulMilitaryConfig', { lv: this.#state.lv })[0] ?? { atk: 0, hp: 0, def: 0 };
  }
  /** The soul's skills, as "level that unlocks it:id of the talent". Ours: the setting. */
  get soulMilitaryTalent(): string {
    return textSetting('soul_military_talent');
  }
  /**
   * An entry "10:7" gives `unlockLv` 10 and talent 7; a missing part counts as 0.
   */
  get skills(): { unlockLv: number; talent: Readonly<Row<'talentConfig'>> | null }[] {
    return ParseData(this.soulMilitaryTalent).map(([unlockLv = 0, id = 0]) => {
      return { unlockLv, talent: Table.get('talentConfig', id) };
    });
  }

  get share(): Share {
    // The unlocking level itself counts: a talent for level 10 is out at 9 and in at 10.
    const unlocked = this.skills.filter(({ unlockLv }) => this.#state.lv >= unlockLv);
    // A talent without a row in the table is dropped here rather than passed on without an id.
    return { flat: [this.getNowAdd()], talents: unlocked.flatMap(({ talent }) => talent?.id ?? []) };
  }

  /** The row of the present level, which has the price of the next one; undefined on the highest level. */
  get step(): SoulRow | undefined {
    const row = Table.findArrByObj('soulMilitaryConfig', { lv: this.#state.lv })[0];
    return row && !isTopRow(row) ? row : undefined;
  }
  /**
   * Sends the id of the present level's row. The level stays as it is until the reply comes.
   */
  upLv(row: SoulRow): void {
    if (checkCost(row.cost)) SocketControl.send(LEVEL_UP, { id: row.id }, this.#levelUp, this);
  }
  #levelUp({ lv, cost }: Replies[typeof LEVEL_UP]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.DEFENSE_SUB);
    // Must be set before the message and the red dots, since both lead to code that may read the
    // new level.
    this.#state.lv = lv;
    Message.send(MsgCMD.DEFENSESOUL_LVUP);
    getInstance('PanelControl').refreshRed();
  }

  override redHandler(): boolean {
    return this.step !== undefined && canPay(this.step.cost);
  }
}
register('DefenseSoulService', DefenseSoulService);
