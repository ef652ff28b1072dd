import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { Question } from '../../common/Question.ts';
import type { AttributeChange } from '../attributes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { showChanges } from '../show/attributeLines.ts';
import { CHANGE_HEIGHT, fitToRows } from '../show/fitToRows.ts';
import { showIcon, showName } from '../show/piece.ts';

/** Asks before materials go into a piece that nobody wears. */
export class EquipLvTip extends Question {
  constructor(levelUp: () => void) {
    super('Secret/SecretCountTip', { text: `${T.EQUIPLVTIP1}\n${T.EQUIPLVTIP2}`, yes: levelUp });
  }
}
registerView('EquipLvTip', EquipLvTip);

interface LevelGained {
  equip: EquipInfoModel;
  rows: readonly AttributeChange[];
}

/** What a level has brought. */
export class EquipLvTipUI extends smallPanel('Equip/EquipLvTip')<LevelGained> {
  override initData({ equip, rows }: LevelGained): void {
    showIcon(this, equip);
    showName(this.x_name, { name: equip.name, quality: equip.quality });
    this.x_step.text = `+${equip.lv - 1} → +${equip.lv}`;
    showChanges(this.x_list, rows);
    fitToRows(this, rows.length, CHANGE_HEIGHT);
  }
  /** Any tap closes it, so that a player who levels again and again needn't aim beside the pop-up. */
  override touchTapHandler(): void {
    this.cost();
  }
}
registerView('EquipLvTipUI', EquipLvTipUI);
