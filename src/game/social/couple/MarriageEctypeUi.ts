/*
 * Shows the couple dungeon's main screen and passes its buttons on to MarriageEctypeService, which
 * holds the state. The view keeps no copy of that state: a message tells that something has
 * changed, and the matching refresh method reads the service again. A new order or new power
 * redraws the teams, a purchase or a sweep redraws the tries, and a loaded state or a finished
 * challenge redraws the whole screen.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { backToTrials } from '../../secretrealm/hub/trials.ts';
import { headsAt, MarriageEctypeHead, MarriageEctypeList } from './cells.ts';
import type { Round } from './MarriageEctypeService.ts';
import { openCoupleShop } from './MarriageEctypeShopService.ts';

const dungeon = () => getInstance('MarriageEctypeService');

/** The stages, the couple's two teams in their order, and the day's tries. */
export class MarriageEctypeUi extends sceneView('MarriageEctype/MarriageEctype') {
  override init(): void {
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.ME_MSG,
      MsgCMD.ME_FIGHT,
      MsgCMD.ME_CHANGETHEORDER,
      MsgCMD.ME_BUYCOUNT,
      MsgCMD.ME_SAODANG,
      MsgCMD.MARRIAGE_INIT,
    );
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    // The state is asked for after the messages are registered, so that the ME_MSG which announces
    // it finds this view listening.
    dungeon().getMsg();
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.MARRIAGE_INIT) {
      // The main view is switched before the trials are opened, so that the city lies behind them,
      // wherever the player came from.
      getInstance('ViewControl').setMainView(CITY);
      backToTrials();
    } else if (event === MsgCMD.ME_CHANGETHEORDER || event === MsgCMD.RUSH_PLAYER_POWER) this.refreshTeam();
    else if (event === MsgCMD.ME_BUYCOUNT || event === MsgCMD.ME_SAODANG) this.refreshNum();
    else this.refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_fightBtn) dungeon().fight();
    else if (target === this.x_sweepBtn) dungeon().saoDang();
    else if (target === this.x_addBtn) dungeon().numView();
    else if (target === this.x_swapBtn) dungeon().swap();
    else if (target === this.x_shopBtn) openCoupleShop();
    else if (target === this.x_leftBtn) this.#scrollBy(-1);
    else if (target === this.x_rightBtn) this.#scrollBy(1);
  }

  refresh(): void {
    const stages = Table.getAll('yinyuanConfig');
    this.x_stageList.setData(stages, MarriageEctypeList);
    // Three stages are in sight, the current one in the middle.
    this.#scrollTo(stages.findIndex(({ id }) => id === dungeon().getSuoYin1()?.id) - 1);
    // Before the first victory the sweep award is an empty text, so || falls through to the award
    // of the stage that getSuoYin1(1) gives.
    this.x_awardList.show(dungeon().getSaoDangAward() || dungeon().getSuoYin1(1)?.awardSaodang);
    this.refreshNum();
    this.refreshTeam();
  }
  #scrollBy(stages: number): void {
    // The position is rounded to whole stages before the step is added. A list dragged to 2.4
    // stage widths counts as 2, so the right button brings it to 3 and the stages line up again.
    this.#scrollTo(Math.round(this.x_stageList.hScrollBar.value / this.#stageWidth) + stages);
  }
  #scrollTo(first: number): void {
    const { hScrollBar: bar } = this.x_stageList;
    bar.value = clamp(first * this.#stageWidth, 0, bar.max);
  }
  get #stageWidth(): number {
    return this.x_stageList.itemWidth + this.x_stageList.gapX;
  }
  refreshNum(): void {
    const { freeLeft, boughtLeft, customsPass } = dungeon();
    this.x_numLab.text = `${freeLeft ? T.DAYSHENGYUMIANFEINUM : T.CHALLENGETRIAL_LAB9}:`;
    // Free tries are shown first, and the bought ones take their place when none is left. With 0
    // free and 2 bought, the number is 2 under the other label, and it is painted as enough
    // because the sum is above 0.
    this.x_num.text = String(freeLeft || boughtLeft);
    paintEnough(this.x_num, freeLeft + boughtLeft > 0);
    // customsPass is the stage to be fought next, so 1 means that no stage has been won and there
    // is nothing to sweep.
    this.x_sweepBtn.visible = customsPass > 1;
  }
  refreshTeam(): void {
    for (const place of [1, 2] as const) this.#showTeam(place);
  }
  #showTeam(place: Round): void {
    const { head, name, power, heroes } = this[`team${place}`];
    const owner = dungeon().isPartnerAt(place) ? partnerCard() : ownCard();
    // Without a partner's card the place keeps what it showed before.
    if (!owner) return;
    head.initHead(owner.head, owner.frameId, true, this, () => getInstance('FriendService').targetUser(owner.userId));
    name.text = owner.name;
    power.text = digitalConversion(owner.fightingNum);
    heroes.setData(headsAt(place), MarriageEctypeHead);
  }
}
registerView('MarriageEctypeUi', MarriageEctypeUi);

/**
 * The card is the marriage record with its head replaced by the image for the partner's fashion
 * and sex. It has the same fields that ownCard builds by hand, so #showTeam can draw either.
 * Without a record the result is falsy.
 */
function partnerCard() {
  const card = getInstance('MarriageService').getModel();
  return card && { ...card, head: getInstance('LeadActorService').getHeadImage(card.fashion, card.sexId) };
}

function ownCard() {
  const user = getInstance('UserDataModel');
  const fightingNum = getInstance('PowerUtil').getPlayerPower();
  return {
    userId: user.user_id,
    name: user.petName,
    head: user.getMyHead(),
    frameId: user.dressHeadFrame,
    fightingNum,
  };
}
