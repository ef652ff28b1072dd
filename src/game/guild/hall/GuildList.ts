/*
 * Lets a player without a guild look through the guilds of the server, apply to one or found his
 * own. The views read their data from `GuildListService`, and its `GUILD_LIST` message redraws the
 * list after a fetch or a counted application. Rows and the details window share `apply`, which
 * turns down a full guild and leaves the other checks to `GuildService`. Membership shows itself
 * on `GUILD_MSGALL`: the founding window then closes and the list gives way to the guild's panel.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { BackAssociationInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { GuildListItemBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { untilTold } from '../../common/untilTold.ts';
import { BadgeChoice } from './BadgeChoice.ts';
import { showBadge } from './badge.ts';
import { foundingCost } from './GuildService.ts';
import { guildLevel } from './levels.ts';
import { isMember } from './membership.ts';

const list = () => getInstance('GuildListService');

/**
 * The count of members is as old as the last fetch, so a guild may have filled up since without
 * this check noticing.
 */
function apply(guild: BackAssociationInfo): void {
  if (list().isFull(guild)) TipsControl.show(`${T.GONGHUIRENSHUYIMAN}！`);
  else getInstance('GuildService').applyJoin(guild);
}

class GuildListItem extends GuildListItemBaseItem<BackAssociationInfo> {
  override dataChange(guild: BackAssociationInfo): void {
    const { id, name, fightNum, lv } = guild;
    const isApplied = list().applied.has(id);
    showBadge(this.badge, guild);
    this.x_name.text = name;
    this.x_power.text = digitalConversion(fightNum);
    this.x_lv.text = lv;
    this.x_num.text = list().countOf(id);
    // A guild at its limit is already full: with a maximum of 30, a count of 30 takes the first
    // colour and 29 the second.
    this.x_num.color = list().isFull(guild) ? '#414f64' : '#009b04';
    this.x_max.text = `/${guildLevel(lv).maxpeople}`;
    this.x_btn.label = isApplied ? T.GUILD_APPLIED : T.SHENQING;
    // Both colours are set here, so a row that gets new data doesn't keep the look of the guild
    // before.
    paintButton(this.x_btn, isApplied ? 'grey' : 'yellow');
    // The details get the id and not the record, because they look the guild up in the current
    // list themselves.
    onTap(this.x_bg, () => getInstance('ViewControl').addSmallPanel(makeView('GuildDetails', id)));
    onTap(this.x_btn, () => apply(guild));
  }
}

/** The guilds that a player can join. As soon as he has one, its grounds take the place of this list. */
export class GuildList extends sceneView('Guild/GuildCreate/GuildList') {
  /**
   * Stays empty until the first search. Each name includes the empty string, so the whole list
   * shows until then.
   */
  #sought = '';
  /** The player had no guild when he opened the list. He may get one while another window covers it. */
  readonly #isGuest = !isMember();

  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_LIST);
    this.addMessage(MsgCMD.GUILD_MSGALL);
    // The number of applications left counts per day, so a list that stays open over midnight has
    // to ask again.
    TimeUtil.pushZeroPointFunction(() => list().getMsg(), this);
    // Before the first reply `checkNum` is 0, which would read as if no applications were left.
    untilTold(() => list().told.isKnown, this.x_countLab);
    // Draws what the service still holds from an earlier fetch, so the list needn't wait for the
    // reply. The reply then draws it again through `GUILD_LIST`.
    this.#refresh();
    list().getMsg();
  }
  override recvMsg(...[cmd]: Received): void {
    // `#isGuest` is fixed when the view is made, while `isMember()` is asked anew for each
    // message. Together they catch the change from no guild to a guild, whichever of the two
    // messages comes first.
    if (this.#isGuest && isMember()) {
      getInstance('GuildListControl').cost();
      getInstance('ViewControl').addPanel('GuildkControl');
    } else if (cmd === MsgCMD.GUILD_LIST) this.#refresh();
  }
  #refresh(): void {
    // The search finds the words anywhere in a name and minds upper and lower case: "ron" finds
    // "Iron", but "iron" doesn't.
    const { associationList, checkNum } = list();
    this.x_countLab.text = fillIn(T.GUILD_APPLICATIONS_LEFT, [checkNum]);
    this.x_list.setData(
      associationList.filter(({ name }) => name.includes(this.#sought)),
      GuildListItem,
    );
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_createBtn) getInstance('ViewControl').addSmallPanel(makeView('GuildCreate'));
    if (target !== this.x_searchBtn) return;
    // The words are kept in a field, so later redraws by a message still filter by the last
    // search. What is typed afterwards has no effect until the button is tapped again.
    this.#sought = typedWords(this.x_input.text);
    this.#refresh();
  }
}
registerView('GuildList', GuildList);

export class GuildListControl extends BaseControl<GuildList> {
  constructor() {
    super('GuildList');
  }
}
register('GuildListControl', GuildListControl);

/** All details of a guild, which is given by its id. */
export class GuildDetails extends smallPanel('Guild/GuildCreate/GuildDetails')<number> {
  /**
   * Looked up at each use, since every reply replaces the whole list. The result is undefined once
   * the guild is no longer in it.
   */
  get #guild(): BackAssociationInfo | undefined {
    return list().associationList.find(({ id }) => id === this.data);
  }
  override initData(): void {
    const guild = this.#guild;
    if (!guild) return;
    showBadge(this.badge, guild);
    this.x_name.text = guild.name;
    this.x_lv.text = guild.lv;
    this.x_num.text = `${list().countOf(guild.id)}/${guildLevel(guild.lv).maxpeople}`;
    // A required power of 0 means that the guild takes players of any strength, so words stand in
    // place of the number.
    this.x_power.text = guild.fightNum ? digitalConversion(guild.fightNum) : T.GUILD_NO_POWER_NEEDED;
    this.x_audit.text = guild.audit ? T.GUILD_APPROVAL : T.GUILD_OPEN_TO_ALL;
    this.x_manifesto.text = guild.manifesto || T.ZANWU;
    this.x_rule.text = guild.rule || T.ZANWU;
    if (!list().applied.has(guild.id)) return;
    this.x_btn.label = T.GUILD_APPLIED;
    paintButton(this.x_btn, 'grey');
  }
  override touchTapHandler({ target }: Touch): void {
    const guild = this.#guild;
    if (target !== this.x_btn || !guild) return;
    apply(guild);
    // Closes the window whatever came of the attempt, also when `apply` only showed a tip.
    this.cost();
  }
}
registerView('GuildDetails', GuildDetails);

export class GuildCreate extends smallPanel('Guild/GuildCreate/GuildCreate') {
  readonly #colours = new BadgeChoice(family(this, 'x_colour'), this.x_seclet);

  override initData(): void {
    showCost(this.price, foundingCost());
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_MSGALL);
  }
  /**
   * The window closes when the player has a guild, not on the tap. If founding fails a check, what
   * he has typed is still there to be changed.
   */
  override recvMsg(): void {
    if (isMember()) this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn) return;
    getInstance('GuildService').found(typedWords(this.x_name.text), typedWords(this.x_mark.text), this.#colours.chosen);
  }
}
registerView('GuildCreate', GuildCreate);
