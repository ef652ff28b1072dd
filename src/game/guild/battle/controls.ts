import { getInstance, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

const FEATURE = 36;

const battle = () => getInstance('GuildBattleService');
/** Whether the season's screen lies behind the closing window, and shows next. */
const leadsToSeason = (): boolean => getInstance('PanelControl').controls.includes(getInstance('GuildBattleControl'));

/** The season's screen. It opens the map while the player's guild fights, and the preparation at other times. */
export class GuildBattleControl extends BaseControl {
  constructor() {
    super('GuildBattle', FEATURE);
  }
  override redHandler(): boolean {
    return battle().getRedPoint();
  }
  override cost(): void {
    super.cost();
    battle().isReOpen = false;
    battle().planViewCost = false;
  }
}
register('GuildBattleControl', GuildBattleControl);

/** The preparation for the next battle. */
export class GuildBattleOpenControl extends BaseControl {
  constructor() {
    super('GuildBattleOpenView', FEATURE);
  }
  override cost(): void {
    battle().planViewCost = leadsToSeason();
    super.cost();
  }
}
register('GuildBattleOpenControl', GuildBattleOpenControl);

/** The map of the battle. */
export class GuildBattleFightControl extends BaseControl {
  constructor() {
    super('GuildBattleFight', FEATURE);
  }
  override cost(): void {
    battle().isReOpen = leadsToSeason();
    super.cost();
  }
}
register('GuildBattleFightControl', GuildBattleFightControl);
