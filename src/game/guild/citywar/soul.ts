/*
 * Draws the screen of the city war's soul, with its level, its bonuses and the price of the next
 * level, and a panel that lists the levels. The figures come from `DefenseSoulService`, and the
 * views keep no copy of them. A tap on the button only passes the current step to `upLv`; the
 * screen is redrawn by `recvMsg` when a message tells of a new level or of changed goods. The tip
 * of a skill is separate: it is filled in at the tap, and `recvMsg` leaves it as it is.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { Tools } from '../../../ui/Tools.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { costItems, heldOfNeeded } from '../../common/cost.ts';
import type { SoulRow } from './DefenseSoulService.ts';

/** Where the tip of each skill has its lower left corner. */
const pointArr = [
  [34, 224],
  [160, 224],
  [284, 224],
  [407, 224],
] as const;

const soul = () => getInstance('DefenseSoulService');

/** The soul that blesses the player in the city war: its level, what it brings and its four skills. */
export class DefenseSoulUi extends sceneView('DefenseSoul/DefenseSoul') {
  override init(): void {
    this.x_lab.text = T.JUNHUNZHUFU;
    this.x_lab1.text = T.SHUXINGJIACHENG;
    this.x_lab2.text = T.HUNDIANJINENG;
    this.x_lvUpBtn.label = T.SHENGJI;
    const figure = DBManager.createDragonByName('DefenseSoul/junhun');
    figure.mouseEnabled = false;
    this.x_dbBox.addChild(figure).play(DBCMD.STAND);
    // Fills the screen at once, without waiting for one of the messages registered below.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DEFENSESOUL_LVUP);
    // The price shows how much the player holds, so it has to be redrawn when his goods change,
    // too.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // `step` is missing at the highest level. Then no price is passed on, and the button turns
    // grey and says that the top is reached.
    const [step, { atk, hp, def }, lv] = [soul().step, soul().getNowAdd(), soul().getNowLv()];
    this.x_lvLab.text = T.DENGJI + lv;
    this.x_attLab.text = `${T.ATK} ${atk}`;
    this.x_hpLab.text = `${T.HP} ${hp}`;
    this.x_defLab.text = `${T.DEF} ${def}`;
    this.#showCost(step?.cost);
    this.x_red.visible = soul().redHandler();
    this.x_lvUpBtn.label = step ? T.SHENGJI : T.DEFENSE_SOUL_TOP;
    paintButton(this.x_lvUpBtn, step ? 'yellow' : 'grey');
    // A skill that unlocks at level 10 keeps its lock at 9 and loses it at 10. Without a row for
    // the skill the limit is 0, so no lock shows.
    for (const [i, lock] of family(this, 'x_lock').entries()) lock.visible = lv < (soul().skills[i]?.unlockLv ?? 0);
  }
  #showCost(cost = ''): void {
    const things = costItems(cost).map((it) => ({
      icon: it.smallIcon,
      words: heldOfNeeded(it),
      isEnough: it.isCanAdd(),
    }));
    for (const n of [1, 2] as const) {
      const thing = things[n - 1];
      // `things` counts from 0 and the boxes from 1: with a single thing, box 1 takes `things[0]`,
      // and box 2 finds nothing and is hidden.
      this[`x_numBox${n}`].visible = thing !== undefined;
      if (!thing) continue;
      this[`x_propImg${n}`].skin = thing.icon;
      this[`x_cost${n}`].markup = Tools.getHtmlText(`${thing.isEnough ? '009b04' : 'ff0000'}:${thing.words}`);
    }
  }

  /** Every tap closes the tip; one on a skill opens that skill's. */
  override touchTapHandler({ target }: Touch): void {
    const { step } = soul();
    if (target === this.x_lvUpBtn && step) soul().upLv(step);
    else if (target === this.x_lookBtn) getInstance('ViewControl').addSmallPanel(makeView('DefenseSoulPanel'));
    const icons: Node[] = [this.x_skillIcon0, this.x_skillIcon1, this.x_skillIcon2, this.x_skillIcon3];
    // This is -1 for a tap elsewhere. No skill has that index, so the tip hidden on the next line
    // stays hidden.
    const i = icons.indexOf(target);
    this.x_tipBox.visible = false;
    if (soul().skills[i]?.talent) this.showTip(i);
  }
  showTip(i: number): void {
    const { unlockLv = 0, talent } = soul().skills[i] ?? {};
    if (!talent) return;
    this.x_nameLab.text = talent.name;
    this.x_infoLab.text = talent.intro;
    this.x_lab3.text = `(${T.SKILL_TYPE2})`;
    const isLocked = soul().getNowLv() < unlockLv;
    // Measured after the text is set, because the height follows from the words. If they end at
    // 100, a locked skill gets its extra line at 109 and a tip 142 high, with its top at 224 - 142
    // = 82. For an unlocked one the tip is 120 high and starts at 104.
    const below = this.x_infoLab.y + this.x_infoLab.height;
    this.x_infoLab.color = isLocked ? '#989898' : '#ffffff';
    this.x_lockLab.text = isLocked ? T.JUNHUNZHUFU + unlockLv + T.JI + T.KAIQI : '';
    this.x_lockLab.y = below + 9;
    this.x_tipBox.height = this.x_tipDb.height = below + (isLocked ? 42 : 20);
    const [x, bottom] = pointArr[i] ?? pointArr[0];
    this.x_tipBox.pos(x, bottom - this.x_tipBox.height);
    this.x_tipBox.visible = true;
  }
}
registerView('DefenseSoulUi', DefenseSoulUi);

/**
 * Two pieces joined by `#`, each a colour, a colon and its words. The wide colon after the name
 * belongs to the words.
 */
const valueWords = (name: string, value: number, colours: readonly [name: string, value: string]): string =>
  Tools.getHtmlText(`${colours[0]}:${name}：#${colours[1]}:${value}`);

interface ValueNodes {
  x_attLab: { markup: string };
  x_hpLab: { markup: string };
  x_defLab: { markup: string };
}
function showValues(
  view: ValueNodes,
  { atk, hp, def }: Pick<SoulRow, 'atk' | 'hp' | 'def'>,
  colours: readonly [name: string, value: string],
): void {
  view.x_attLab.markup = valueWords(T.ATK, atk, colours);
  view.x_hpLab.markup = valueWords(T.HP, hp, colours);
  view.x_defLab.markup = valueWords(T.DEF, def, colours);
}
const ON_PAPER = ['544339', '2f3534'] as const;
const NOW = ['544339', '009b04'] as const;

class DefenseSoulItem extends sceneItem('DefenseSoul/DefenseSoulItem')<SoulRow> {
  override dataChange(row: SoulRow): void {
    this.x_lab.text = T.JUNHUNZHUFU;
    this.x_lvLab.text = T.DENGJI + row.lv;
    showValues(this, row, ON_PAPER);
  }
}

/** All levels with what they bring. */
export class DefenseSoulPanel extends smallPanel('DefenseSoul/DefenseSoulPanel') {
  override addViewHandler(): void {
    this.x_lab1.text = `${T.DANGQIAN}${T.DENGJI}:`;
    this.x_lvLab.text = T.DENGJI + soul().getNowLv();
    showValues(this, soul().getNowAdd(), NOW);
    // Only rows with an `isShow` of 1 are listed.
    EuiUtil.setListData(this.x_list, DefenseSoulItem, Table.findArrByObj('soulMilitaryConfig', { isShow: 1 }));
  }
}
registerView('DefenseSoulPanel', DefenseSoulPanel);
