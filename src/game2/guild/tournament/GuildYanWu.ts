/*
 * Shows the best guilds of the chosen zone and the way to the tournament's other screens. The
 * tournament service holds the ranking and the dates, while `ZoneChoice` holds the zone picked
 * here. The board is filled in two ways: from the service's own ranking in `#refresh`, or from the
 * list that arrives with a zone message. The red dot is worked out apart from this, in `upDate`.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { badgePicture } from '../../../game/guild/hall/badge.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { NOBODY, type RankedGuild } from './guilds.ts';
import { ZoneChoice } from './ZoneChoice.ts';

const tournament = () => getInstance2('GuildYanWuService');
const views = () => getInstance('ViewControl');

/** The season screen of the guild battle, with the guild's grounds behind it. */
function toGuildBattle(): void {
  // Whatever is open is closed first, since `removeAll` after the two `addPanel` calls would take
  // the new panels away as well. The guild's grounds are added before the season screen, so that
  // they lie behind it.
  views().removeSmallPanel();
  getInstance('PanelControl').removeAll();
  views().addPanel('GuildkControl');
  getInstance('GuildBattleService').planViewCost = true;
  views().addPanel('GuildBattleControl');
}

/** The tournament's main screen, with the best eight guilds of a zone. */
export class GuildYanWu extends sceneView('Game2/GuildYanWu/GuildYanWu') {
  #zones: ZoneChoice | undefined;

  override init(): void {
    this.#zones = new ZoneChoice(this, this.#zones?.zone);
    // The choice may have been kept from an earlier visit and differ from the service's zone. Only
    // then is that zone's board asked for.
    if (this.#zones.zone !== tournament().saiQu) tournament().saiQuMsg(this.#zones.zone);
    this.x_lab9.text = T.GUILDYANWU1;
    showTimeBox(this.timeBox, () => tournament().getTopTimeLab());
    onTap(this.x_wenBtn, () => showRules(T.GUILDYANWU_SHUOMING1));
    onTap(this.x_btn, toGuildBattle);
    onTap(this.x_rank, () => views().addSmallPanel(makeView('GuildBattleRank')));
    onTap(this.x_rankAward, () => views().addSmallPanel(makeView('GuildYanWuRankAward')));
    onTap(this.x_xunBao, () => views().addSmallPanel(makeView('GuildYanWuZP')));
    onTap(this.x_buZhen, () => views().addSmallPanel(makeView('GuildYanWuSet')));
    onTap(this.x_challengeBtn, () => views().addPanel('GuildYanWuJingCaiService'));
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDYANWU_END, MsgCMD.GUILD_YANWU_REFRESH, MsgCMD.GUILD_YANWU_MSG, MsgCMD.KICK_SHOW_LIST);
    TimeUtil.addTimer(this);
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.KICK_SHOW_LIST) this.cost();
    else if (cmd === MsgCMD.GUILDYANWU_END) this.#showBoard([]);
    else if (cmd === MsgCMD.GUILD_YANWU_MSG) {
      this.#zones?.refresh();
      this.#showBoard(data);
    } else this.#refresh();
  }
  upDate(): void {
    this.x_challengeRed.visible = tournament().yanWuRed();
  }

  #refresh(): void {
    const { rank, rankMap, dateStr, saiQu, selectSaiqu } = tournament();
    // An empty or zero rank counts as unranked, hence `||` and not `??`.
    this.x_lab2.text = rank || T.WEIPAIMING;
    this.x_lab4.text = dateStr || T.ZANWEIKAIQI;
    this.#zones?.refresh();
    // `rankMap` is drawn only while the selected zone equals `saiQu`. With another zone selected,
    // the board that came with the zone message stays, and a refresh must not paint over it.
    if (selectSaiqu === saiQu) this.#showBoard(rankMap);
    this.upDate();
  }
  /** Shows the best guilds. A place that no guild has yet is called vacant. */
  #showBoard(guilds: readonly RankedGuild[]): void {
    // The three families run in parallel: index i is the same place in each. The scene must have
    // as many marks and grounds as names, or the assignments below throw.
    const [names, marks, grounds] = [family(this, 'x_mingCi'), family(this, 'x_name'), family(this, 'x_gBg')];
    for (const [i, name] of names.entries()) {
      // Index 0 is rank 1, so the guild of rank 3 goes to index 2. Ranks beyond the number of name
      // labels aren't shown.
      const guild = guilds.findLast(({ rank }) => rank === i + 1);
      name.text = guild?.name ?? T.XUWEIYIDAI;
      marks[i]!.text = guild?.character ?? NOBODY.identification;
      grounds[i]!.skin = badgePicture(guild?.colour ?? 0);
    }
  }
}
registerView('GuildYanWu', GuildYanWu);
