/*
 * Shows the core with its attributes, cost and skills, and a panel for a single skill. Both read
 * everything from the core service and draw themselves again after each message, so they keep no
 * state but the skill type given to the panel. Buttons only pass the wish on to the service, which
 * makes the checks; its event then brings the new level back to the views.
 */
import { MsgCMD } from '../../../core/events.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { numStyle, PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { showCosts } from '../../../game/common/cost.ts';
import { isTopRow } from '../../../game/common/rowChain.ts';
import type { Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { ApplianceNucleusSkCostBaseItem, ApplianceNucleusSkItemBaseItem } from '../../cells.ts';
import type { CoreSkillRow } from './ApplianceNucleusService.ts';

/** The size of the icons that show the cost of a level, and the gap between them. */
const COST = { width: 94, gap: 20 } as const;

const core = () => getInstance2('ApplianceNucleusService');

/**
 * Null if nextId names no row, which the panel shows as the highest level.
 */
const nextOf = (row: CoreSkillRow): CoreSkillRow | null => Table.get('applianceNucleusSkillConfig', row.nextId);
/** The talent whose icon and words show for a skill. For an unlearnt skill, that of its first level. */
const talentOf = (row: CoreSkillRow): Readonly<Row<'talentConfig'>> | null =>
  Table.get('talentConfig', row.talentId || (nextOf(row)?.talentId ?? 0));

/** A skill of the core. */
class ApplianceNucleusSkItem extends ApplianceNucleusSkItemBaseItem<CoreSkillRow> {
  override dataChange(row: CoreSkillRow): void {
    // Level 0 is the row of a skill that isn't learnt yet.
    const isLocked = row.lv === 0;
    this.x_icon.skin = talentOf(row)?.icon ?? '';
    this.x_red.visible = core().getSkillOneRed(row.type);
    this.x_lockBg.visible = isLocked;
    // An unlearnt skill has two texts: with needLv 5 it names the needed level while the core is
    // at 3, and says "not learnt" from 5 on. A learnt skill shows its level even if the next one
    // needs a higher core.
    const isTooEarly = isLocked && row.needLv > core().nucleusLv;
    this.x_lockLab.text = isTooEarly
      ? fillIn(T.APPLIANCE_CORE_NEEDS, [row.needLv])
      : isLocked
        ? T.APPLIANCE_NOT_LEARNT
        : `Lv.${row.lv}`;
    // Both nodes get the tap, so the panel opens for locked and learnt skills alike. Only the type
    // is handed over, since the row changes with each level.
    for (const node of [this.x_icon, this.x_lockBg]) {
      onTap(node, () => getInstance('ViewControl').addSmallPanel(makeView('ApplianceNucleusSkPanel', row.type)));
    }
  }
}

/** The core that all machines share. */
export class ApplianceNucleusView extends sceneView('Game2/ApplianceNucleus/ApplianceNucleusView') {
  override init(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCENUCLEUSCLASSUP);
    this.addMessage(MsgCMD.APPLIANCENUCLEUSSKILLUP);
    // What the player owns decides about the cost and the red dots, so a change of it needs a
    // redraw too.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // Null at the highest level; the next values, the cost, the button's label and its colour all
    // hang on this.
    const next = core().getNextConfig();
    const now = core().getAppNucleAtt();
    this.x_lv.text = spaced(fillIn(T.APPLIANCE_CORE_LV, [core().nucleusLv]));
    // The keys serve three purposes: the text for the name, the file of the icon and the field of
    // the row. At the highest level `next` is undefined for each.
    const changes = (['hp', 'atk', 'def'] as const).map((key) => ({
      name: T[key],
      icon: `image/attIcon/${key}.png`,
      now: now[key],
      next: next?.[key],
    }));
    showChanges(this.x_attList, changes);
    // The cost of a step stands in the row of the current level, not in that of the next one.
    showCosts(this.costs, next ? core().getConfig()?.cost : undefined);
    this.x_upBtn.label = next ? T.SHENGJI : T.MAX_LV;
    paintButton(this.x_upBtn, next ? 'yellow' : 'grey');
    this.x_upRed.visible = core().canUpLv();
    this.x_skillList.setData(core().getSkillList(), ApplianceNucleusSkItem);
  }
  override touchTapHandler({ target }: Touch): void {
    // The grey button still takes taps; nucleusUpLv sends nothing if there is no step.
    if (target === this.x_upBtn) core().nucleusUpLv();
  }
}
registerView('ApplianceNucleusView', ApplianceNucleusView);

class ApplianceNucleusSkCost extends ApplianceNucleusSkCostBaseItem<PropParsingTools> {
  override dataChange(item: PropParsingTools): void {
    // The style is written into the item itself. The icon's own number is switched off because the
    // two labels below show owned and needed amounts.
    this.x_prop.initProp(Object.assign(item, { numStyle: numStyle.none }));
    this.x_myNum.text = Tools.digitalConversion(item.myNum);
    this.x_num.text = `/${priceNumber(item.num)}`;
    // Colours the owned amount according to whether it covers the cost.
    paintEnough(this.x_myNum, item.isCanAdd());
  }
}

/**
 * Uses the row's own talent, not talentOf: an unlearnt skill reads as not learnt, although its
 * icon and name come from the first level.
 */
function wordsOf(row: CoreSkillRow): string {
  // The line on garrisons is added only for a positive enterNum.
  const more = row.enterNum > 0 ? `\n${fillIn(T.APPLIANCE_GARRISON_MORE, [row.enterNum])}` : '';
  return (Table.get('talentConfig', row.talentId)?.intro ?? T.APPLIANCE_NOT_LEARNT) + more;
}

/** A skill of the core, by its type. */
export class ApplianceNucleusSkPanel extends smallPanel('Game2/ApplianceNucleus/ApplianceNucleusSkPanel')<number> {
  override initData(type: number): void {
    // The row is looked up by type on every draw, so after a level-up the same call shows the new
    // level.
    const row = core().getSkillConfig(type);
    if (!row) return;
    const [talent, next] = [talentOf(row), nextOf(row)];
    const isTop = isTopRow(row);
    this.x_icon.skin = talent?.icon ?? '';
    this.x_name.text = fillIn(T.APPLIANCE_SKILL_LV, [talent?.name ?? '', row.lv]);
    this.x_now.text = wordsOf(row);
    this.x_next.text = next ? wordsOf(next) : T.MAX_LV;
    // At the highest level no requirement shows, whatever needLv the last row holds.
    const isTooEarly = !isTop && row.needLv > core().nucleusLv;
    this.x_need.text = isTooEarly ? fillIn(T.APPLIANCE_CORE_NEEDS, [row.needLv]) : '';
    // Three cases: highest level, learnt with a next level, and level 0, where the button
    // activates the skill.
    this.x_upBtn.label = isTop ? T.MAX_LV : row.lv ? T.SHENGJI : T.APPLIANCE_ACTIVATE;
    paintButton(this.x_upBtn, isTop || isTooEarly ? 'grey' : 'yellow');
    this.x_upRed.visible = core().getSkillOneRed(type);
    const costs = isTop ? [] : PropParsingTools.PropParsing(row.cost);
    // Each icon takes its width and a gap, less the gap after the last: two costs give 2 * 114 -
    // 20 = 208. The list is sized before it gets its data.
    this.x_costs.width = costs.length * (COST.width + COST.gap) - COST.gap;
    this.x_costs.setData(costs, ApplianceNucleusSkCost);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCENUCLEUSSKILLUP);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // The panel's data is the skill type, which stays valid when the level changes.
    this.initData(this.data);
  }
  override touchTapHandler({ target }: Touch): void {
    // The button isn't blocked when grey; the service checks level, cost and open requests and
    // shows the tip for a core that is too low.
    if (target === this.x_upBtn) core().nucleusUpSkill(this.data);
  }
}
registerView('ApplianceNucleusSkPanel', ApplianceNucleusSkPanel);
