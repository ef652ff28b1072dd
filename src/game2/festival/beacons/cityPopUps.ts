/** The details of a city, and its chest. */
import { MsgCMD } from '../../../core/events.ts';
import { numberFixed } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { showWoundedHero } from '../../../game/common/woundedHero.ts';
import { HeroConfig } from '../../../game/hero/HeroConfig.ts';
import { AsgardIndianaHeroListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type CityRow, type Defender, defendersOf } from './defenders.ts';
import { deed } from './FireCityService.ts';
import { materialIcon } from './materialIcon.ts';
import { points } from './settings.ts';

/**
 * Width of the hit point bar at 100 percent. With 70 percent left it is 182 × 70 / 100 = 127.4.
 */
const FULL_BAR = 182;

const cities = () => getInstance2('FireCityService');

/** A defender of the chosen city, with the hit points that he has left. */
class FireCityChallengeHeroList extends AsgardIndianaHeroListBaseItem<Defender> {
  /**
   * `left` counts hit points, not percent: 50 of 200 are shown as 25 percent. A fallen defender
   * keeps his picture but loses the bar and the number.
   */
  override dataChange(defender: Defender): void {
    const { heroId, hp } = defender.npc;
    const left = cities().getOneNpcLastHp(defender);
    showWoundedHero(this.hero, { icon: HeroConfig.getIcon(heroId), hp: [left, hp] });
    this.x_select.visible = false;
    for (const node of [this.hero.barGround, this.hero.bar, this.x_num]) node.visible = left > 0;
    this.x_num.text = `${numberFixed((left / hp) * 100, 2)}%`;
  }
}

/**
 * What depends on the city's row alone is filled in once by `initData`. All that can change while
 * the pop-up is open is painted by `recvMsg`, which `initData` calls for the first painting and
 * the messages call again.
 */
export class FireCityChallenge extends smallPanel('Game2/FireCity/FireCityChallenge')<CityRow> {
  override initData(city: CityRow): void {
    this.x_title.text = spaced(city.name);
    this.x_yieldIcon.skin = materialIcon();
    this.x_yield.text = city.num;
    this.x_finds.show(city.randomAward);
    this.x_pointsNote.text = T.FIRECITY10;
    onTap(this.x_chest, () => getInstance('ViewControl').addSmallPanel(makeView('FireCityOpenAward', city)));
    this.recvMsg();
  }
  /**
   * The messages serve merely as a signal: `recvMsg` takes no contents from them and asks the
   * service for the current state.
   */
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.FIRECITY_FIGHT,
      MsgCMD.FIRECITY_SOCKETREFRESH,
      MsgCMD.FIRECITY_GETAWARD,
      MsgCMD.FIRECITY_GETMSG,
      MsgCMD.FIRECITY_TIMERUSH,
    );
  }
  override recvMsg(): void {
    const city = this.data;
    const isTaken = cities().isHasFightOver(city.id);
    const hp = cities().getCityNpcHp(city);
    this.x_yieldTip.text = isTaken ? T.FIRECITY_YIELDS : T.FIRECITY_YIELD;
    this.x_taken.visible = isTaken;
    this.x_guards.visible = !isTaken;
    this.x_hp.width = (FULL_BAR * hp) / 100;
    this.x_hpNum.text = fillIn(T.FIRECITY_GUARDED, [hp]);
    // The list is set anew each time, so that every cell asks again for its defender's remaining
    // hit points.
    this.x_list.setData(defendersOf(city), FireCityChallengeHeroList);
    this.x_chestRed.visible = isTaken && !cities().isOpened(city.id);
    this.#showButton(isTaken);
  }
  /** Shows the button that attacks or explores the city, and the action points for that. */
  #showButton(isTaken: boolean): void {
    const { id } = this.data;
    const [held, need] = [cities().getActionPower(), isTaken ? points.forExploration() : points.forAttack()];
    this.x_points.text = `${held}/${need}`;
    paintEnough(this.x_points, held >= need);
    const isOpen = cities().getIsInActivity() && (isTaken || cities().isCanFightById(id, false));
    this.x_btn.label = isTaken ? T.FIRECITY_EXPLORE : T.FIRECITY_ATTACK;
    paintButton(this.x_btn, isOpen ? 'yellow' : 'grey');
    // A grey button can be tapped, too: a toast then says why it is grey.
    onTap(this.x_btn, () => (isTaken ? cities().getAward(deed.exploration, id) : cities().siege.getFightMsg(id)));
  }
}
registerView('FireCityChallenge', FireCityChallenge);

/**
 * The chest is in one of three states: opened, ready in a taken city, or locked until the city
 * falls. The red dot, the yellow button and the tap action belong to the ready state alone.
 */
export class FireCityOpenAward extends smallPanel('Game2/FireCity/FireCityOpenAward')<CityRow> {
  override initData(city: CityRow): void {
    this.x_list.show(city.award);
    this.recvMsg();
  }
  /**
   * The second message matters because the city may fall while the pop-up is open, which turns a
   * locked chest into a ready one.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FIRECITY_GETAWARD);
    this.addMessage(MsgCMD.FIRECITY_SOCKETREFRESH);
  }
  override recvMsg(): void {
    const { id, name } = this.data;
    const isOpened = cities().isOpened(id);
    const isReady = !isOpened && cities().isHasFightOver(id);
    const waiting = isReady ? T.FIRECITY_CHEST_READY : fillIn(T.FIRECITY_CHEST_LOCKED, [name]);
    this.x_note.text = isOpened ? T.FIRECITY_OPENED : waiting;
    this.x_red.visible = isReady;
    paintButton(this.x_btn, isReady ? 'yellow' : 'grey');
    // The action is set again at every painting, so once the chest is opened a further tap sends
    // no request.
    onTap(this.x_btn, isReady ? () => cities().getAward(deed.chest, id) : undefined);
  }
}
registerView('FireCityOpenAward', FireCityOpenAward);
