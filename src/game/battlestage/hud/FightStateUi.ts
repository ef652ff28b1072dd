/*
 * Lists the units of one camp at a time with their hit points and states. The sprites are turned
 * into plain rows once, when the pop-up opens, and the tabs merely filter those rows by side, so
 * hit points that change later do not show.
 */
import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { FightNpcInfo } from '../../battle/core/FightNpcInfo.ts';
import type { Camp } from '../../battle/core/vocabulary.ts';
import { TabRow } from '../../common/choice.ts';
import { fillBar } from '../unit/bars.ts';
import type { FightHero } from '../unit/FightHero.ts';
import { type State, statesOf } from '../unit/states.ts';

const FULL = 200;
/**
 * Has to match the number of x_sign and x_text nodes in the scene item, because a state beyond
 * them would not be drawn.
 */
const STATES_IN_ROW = 3;
/** A longer line is drawn narrower. */
const LINE_WIDTH = 568;

interface Standing {
  side: Camp;
  data: Readonly<FightNpcInfo>;
  hp: number;
  maxHp: number;
  states: readonly State[];
  /** The row above is the same unit's. */
  isContinued: boolean;
}

class FightStateItem extends sceneItem('Fight/FightStateItem')<Standing> {
  override dataChange({ data, hp, maxHp, states, isContinued }: Standing): void {
    Object.assign(this.x_head, { skin: data.circleIcon, gray: hp === 0 });
    this.x_name.text = isContinued ? `${data.name}${T.FIGHT_STATES_CONTINUED}` : data.name;
    this.x_hpLabel.text = `${hp}/${maxHp}`;
    fillBar(this.x_hp, hp / maxHp, FULL);
    // A row without states says why: the unit has none, or it has fallen.
    this.x_none.text = states.length ? '' : hp ? T.FIGHT_NO_STATE : T.FIGHT_FALLEN;
    const texts = family(this, 'x_text');
    for (const [i, sign] of family(this, 'x_sign').entries()) {
      const state = states[i];
      sign.skin = state?.buff.icon;
      const line = texts[i]!;
      line.text = state ? wordsOf(state) : '';
      line.scaleX = Math.min(1, LINE_WIDTH / line.width);
    }
  }
}

function wordsOf({ buff: { name, text }, stacks }: State): string {
  return `${name}${stacks > 1 ? `×${stacks}` : ''}：${text}`;
}

/** Hit points and buffs of both camps, as they were seen when it opened. */
export class FightStateUi extends smallPanel('Fight/FightState')<readonly FightHero[]> {
  override initData(sprites: readonly FightHero[]): void {
    // Dead summons are left out, while other dead units keep a row.
    const standings = sprites.filter(({ isDead, info }) => !(isDead && info.data.isSummon)).flatMap(rowsOf);
    const onChange = (side: Camp) =>
      EuiUtil.setListData(
        this.x_list,
        FightStateItem,
        standings.filter((it) => it.side === side),
      );
    // The tabs report later changes through onChange; this outer call fills the list for the tab
    // chosen at the start.
    onChange(new TabRow<Camp>(family(this, 'x_tab'), [0, 1], { onChange }).chosen);
  }
}
registerView('FightStateUi', FightStateUi);

/** States that will end come first, the newest on top. A unit with many states takes several rows. */
function rowsOf({ info: { side, data }, bars, maxHp, signs, isDead }: FightHero): Standing[] {
  const states = statesOf(isDead ? [] : signs).reverse();
  // The sort is stable, so within both groups the reversed order, newest first, survives.
  states.sort((a, b) => Number(a.lasts) - Number(b.lasts));
  // Rounded up, so a living unit with 0.3 left shows 1 and its head is not greyed.
  const unit = { side, data, hp: isDead ? 0 : Math.ceil(bars.hp), maxHp };
  // Seven states make three rows; no states would make none, so the unit still gets one.
  return Array.from({ length: Math.ceil(states.length / STATES_IN_ROW) || 1 }, (_, row) => ({
    ...unit,
    states: states.slice(row * STATES_IN_ROW, (row + 1) * STATES_IN_ROW),
    isContinued: row > 0,
  }));
}
