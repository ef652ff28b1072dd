/*
 * Four small panels of the secret realm: entering a realm, emptying the idle chest, using the
 * bonus item and buying a challenge. They read SecretService and the settings when they draw, and
 * hand the player's decision back to the service, which does the checks and the sending. The
 * chest's panel also leads on to the bonus item and to the VIP activity.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { SHORTEST_IDLE } from '../../adventure/idle/income.ts';
import { openActivity } from '../../city/places.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { CountPicker } from '../../common/CountPicker.ts';
import { costWords, timesPayable } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { Question } from '../../common/Question.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showRules } from '../../lead/showLead.ts';
import type { Realm } from './SecretService.ts';

/**
 * Width of the full progress bar. With a limit of 600 minutes, 9000 idle seconds fill 90 of it.
 */
const IDLE_BAR = 360;

const realms = () => getInstance('SecretService');
/**
 * Finds the panel by its registered name at the time of the tap, so it can stand above the class.
 */
const offerProp = () => getInstance('ViewControl').addSmallPanel(makeView('SecretUsePropUi'));

/** Describes a realm before the player leads his army there. */
export class SecretGetIntoUi extends smallPanel('Secret/SecretGetInto')<Realm> {
  override initData({ id, name, image, text, fluctuate, award }: Realm): void {
    const holder = realms().getName(id);
    this.x_title.text = name;
    this.x_img.skin = image;
    this.x_txLab.text = text;
    this.x_needLab.text = fluctuate;
    this.x_nameBox.visible = holder !== '';
    this.x_myName.text = holder;
    this.x_list1.show(award);
    // Marks realms above the present one: from realm 3, the dot shows on 4 and higher. A player
    // without a realm sees it on each.
    this.x_secertRed.visible = id > realms().secretId;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_tipBtn) showRules(T.SECRET_RULES);
    if (target !== this.x_okBtn) return;
    this.cost();
    // The service may still refuse, for a level too low or a running fight for a point.
    realms().getInto(this.data.id);
  }
}
registerView('SecretGetIntoUi', SecretGetIntoUi);

/** The content of the idle chest. */
export class SecretOnhookAwardUi extends smallPanel('Secret/SecretOnhookAward') {
  override initData(): void {
    this.x_myName.text = T.SECRET_GUILD_BONUS;
    untilTold(() => realms().occupation.rankTold.isKnown, this.x_txLab3);
    this.x_vipTxLab.text = fillIn(T.SECRET_VIP_NOW, [getInstance('UserDataModel').vip]);
    // Turns minutes into hours with one decimal, rounded down: 500 minutes become 83 tenths, shown
    // as 8.3.
    this.x_vipTxLab1.text = fillIn(T.SECRET_LONGEST, [Math.floor(realms().maxTime / 6) / 10]);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SECRET_MSG);
    this.addMessage(MsgCMD.SECRES_AWARD);
    this.addMessage(MsgCMD.SECERT_RANK);
    // The service reports new content only by the minute; the timer keeps the clock and the bar
    // moving in between.
    TimeUtil.addTimer(this);
    // The guild's bonus depends on the ranking, so it is asked for here, and SECERT_RANK redraws
    // the line.
    realms().occupation.rankMsg();
  }
  override recvMsg(): void {
    this.x_list.show(realms().secret_award, { merge: true });
    this.x_txLab3.text = `+${realms().occupation.guildBonus}%`;
    // Emptying the chest restarts the idle time, so the clock, the bar and the button must follow
    // at once.
    this.upDate();
  }
  upDate(): void {
    const { onhookTime, maxTime } = realms();
    // A limit of 0 minutes would give 0 / 0, and the fallback turns that NaN into an empty bar.
    this.x_prog.width = (IDLE_BAR * onhookTime) / (maxTime * 60) || 0;
    this.x_timeBox.text = time(onhookTime * 1000);
    // Grey is only a look. The button still takes taps, and onhoolAward answers an early one with
    // a tip.
    paintButton(this.x_okBtn, onhookTime < SHORTEST_IDLE ? 'grey' : 'yellow');
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) realms().onhoolAward();
    else if (target === this.x_tan1) showRules(T.SECRET_RULES);
    else if (target === this.x_txLab4) this.#leaveFor(offerProp);
    else if (target === this.x_vipTxLab2) this.#leaveFor(() => openActivity(ActivityCMD.VIP));
  }
  #leaveFor(open: () => void): void {
    this.cost();
    open();
  }
}
registerView('SecretOnhookAwardUi', SecretOnhookAwardUi);

/** Asks how many of the bonus item to use at once. */
export class SecretUsePropUi extends smallPanel('Secret/SecretUseProp') {
  /**
   * Created as the panel is constructed, so the base class must have its `picker` part ready by
   * then.
   */
  readonly #picker = new CountPicker(this.picker);

  override initData(): void {
    followHoldings(this, () => this.#showItem());
    // Ours: the setting with the minutes for which one item works.
    this.x_effect.text = fillIn(T.SECRET_PROP_EFFECT, [
      numberSetting('secret_prop_add'),
      numberSetting('secret_prop_time'),
    ]);
  }
  #showItem(): void {
    const item = showAward(this.x_iconUi, realms().bonusItem);
    this.x_name.text = item.name;
    this.x_txLab1.text = String(item.myNum);
    // The item is treated as a price, as in costProp, so the picker's limit and the later check
    // rest on the same setting.
    this.#picker.limit(timesPayable(realms().bonusItem));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn || target === this.x_okBtn) this.cost();
    // A count of 0 sends nothing, since costProp ignores it.
    if (target === this.x_okBtn) realms().costProp(this.#picker.count);
  }
}
registerView('SecretUsePropUi', SecretUsePropUi);

/** Asks whether to buy one challenge. */
export class SecretCountTipUi extends Question {
  constructor() {
    const price = costWords(textSetting('secret_time_cost'));
    // Pieces are separated by `#`, each with its colour before the colon, so the price stands out
    // between two darker texts.
    const markup = getHtmlText(`2f3534:${T.SHIFUHUAFEI}#da621a:${price}#2f3534:${T.GOUMAIYICITIAOZHANCISHU}`);
    // The purchase waits in `yes` for the player's answer and is for exactly one challenge.
    super('Secret/SecretCountTip', { text: { markup }, yes: () => realms().occupation.buyCount(1) });
  }
}
registerView('SecretCountTipUi', SecretCountTipUi);
