/*
 * Lets a leader change the mark, the name, the badge colour and the plain settings of his guild.
 * The window is filled from the hall service when it opens, and from then on its ticks, inputs,
 * `#power` and badge choice hold what hasn't been sent yet. Mark and name have a price and a
 * button each and are sent alone, while the confirm button sends the rest in one request.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { whileHeld } from '../../../ui/tools/hold.ts';
import { getNameLength } from '../../../ui/tools/typedText.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { checkCost, showCost } from '../../common/cost.ts';
import { BadgeChoice } from './BadgeChoice.ts';
import { badgePicture } from './badge.ts';
import { PLAIN_SETTINGS, settingKind } from './settings.ts';

/**
 * One step is a thousandth of the maximum, so the way from 0 to the top takes 1,000 steps.
 */
const POWER_STEP = 100_000;
const MOST_POWER = 100_000_000;
/** Ours: the settings of `gameConfig` with the prices of a new name and a new mark. */
const price = { name: 'association_name_cost', mark: 'association_mark_cost' } as const;

const hall = () => getInstance('GuildHallService');

/** What a leader changes about his guild. */
export class GuildSet extends smallPanel('Guild/GuildHall/GuildSet') {
  readonly #colours = new BadgeChoice(family(this, 'x_colour'), this.x_seclet);
  /**
   * Kept as a number because the label shows it formatted, or as words when it is 0, and can't be
   * read back.
   */
  #power = 0;

  override initData(): void {
    const { guildmsg } = hall();
    // The visibility of a tick is itself the state of the setting: taps turn it over and
    // `#confirm` reads it. Without guild data both ticks start off.
    this.x_audit.visible = guildmsg?.audit === 1;
    this.x_word.visible = guildmsg?.newWord === 1;
    this.x_input3.text = guildmsg?.name;
    showCost(this.markPrice, textSetting(price.mark));
    showCost(this.namePrice, textSetting(price.name));
    this.#setPower(guildmsg?.fightNum ?? 0);
    // Reads `#power` anew at each call, so every further step while the button is held starts from
    // the last value.
    whileHeld(this.x_subBtn, () => this.#setPower(this.#power - POWER_STEP));
    whileHeld(this.x_addBtn, () => this.#setPower(this.#power + POWER_STEP));
    // Starts with the guild's present colour, so confirming without a choice doesn't change it.
    this.#colours.chosen = hall().getColour();
    this.#showBadge();
    hall().getNames();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_MSGALL);
  }
  override recvMsg(): void {
    this.#showBadge();
  }
  /** Shows only the badge, so that what the player has typed and chosen stays. */
  #showBadge(): void {
    this.x_identity.text = hall().identification;
    this.x_colour.skin = badgePicture(hall().getColour());
  }
  #setPower(power: number): void {
    // Keeps the power between 0 and the maximum. A step down from 0 would give -100,000 and ends
    // at 0 again, where the label says that no power is needed.
    this.#power = Math.max(0, Math.min(power, MOST_POWER));
    this.x_power.text = this.#power ? digitalConversion(this.#power) : T.GUILD_NO_POWER_NEEDED;
  }

  override touchTapHandler({ target }: Touch): void {
    // The two boxes only turn their ticks over; nothing is sent until the confirm button is
    // tapped.
    if (target === this.x_auditBox) this.x_audit.visible = !this.x_audit.visible;
    else if (target === this.x_wordBox) this.x_word.visible = !this.x_word.visible;
    else if (target === this.x_markBtn) this.#changeMark();
    else if (target === this.x_nameBtn) this.#changeName();
    else if (target === this.x_btn) this.#confirm();
  }
  #changeMark(): void {
    const identification = typedWords(this.x_input2.text);
    // An empty mark is turned down before the price is looked at, so the player gets one tip about
    // what is wrong.
    if (!identification) TipsControl.show(T.GUILD_NEEDS_MARK);
    else if (checkCost(textSetting(price.mark))) hall().getset({ type: String(settingKind.mark), identification });
  }
  #changeName(): void {
    const name = typedWords(this.x_input3.text);
    // The length is checked first, and a name that fails it never gets as far as the check of the
    // price.
    if (getNameLength(name, true) && checkCost(textSetting(price.name)))
      hall().getset({ type: String(settingKind.name), name });
  }
  #confirm(): void {
    // Sends all the plain settings, changed or not. A visible tick becomes 1 and a hidden one 0,
    // which matches the comparison with 1 in `initData`.
    hall().getset({
      type: PLAIN_SETTINGS,
      audit: Number(this.x_audit.visible),
      fightNum: this.#power,
      newWord: Number(this.x_word.visible),
      colour: this.#colours.chosen,
    });
  }
}
registerView('GuildSet', GuildSet);
