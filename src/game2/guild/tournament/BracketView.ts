/*
 * Draws a knockout of eight guilds as a bracket with badges, from which the fights of a match can
 * be opened. The abstract view does the work and takes its data from the `Bracket` service that a
 * subclass names, so the two registered views differ in service, title and `jmType`. Opening a
 * view registers its messages and asks the service for the bracket. After that `recvMsg` chooses
 * between closing, redrawing what the service holds and asking it again.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { type Seats, showBracket } from '../../../game/common/bracket.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showTabs } from '../../../game/common/tabList.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { showBadge } from '../../../game/guild/hall/badge.ts';
import { channel } from '../../../game/social/chat/channels.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { Bracket } from './Bracket.ts';
import { NOBODY } from './guilds.ts';
import { ZoneChoice } from './ZoneChoice.ts';

const GROUPS = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/** Eight guilds, four winners, two, and the last one. */
const SEATS = 15;

const tournament = () => getInstance2('GuildYanWuService');
const views = () => getInstance('ViewControl');

/** One knockout of eight guilds. */
abstract class BracketView extends sceneView('Game2/GuildYanWu/GuildYanWuJiQiang')<number | undefined> {
  protected abstract get bracketService(): Bracket;
  protected abstract readonly screen: { jmType: 'groups' | 'final'; title: string };
  #zones: ZoneChoice | undefined;

  override init(zone?: number): void {
    const { jmType, title } = this.screen;
    // A view that is initialised again keeps the zone picked before. The zone passed in counts
    // only while there is no earlier choice.
    this.#zones = new ZoneChoice(this, this.#zones?.zone ?? zone);
    this.x_lab.text = title;
    this.x_zuList.visible = jmType === 'groups';
    // The mode is written to this one service even when the group bracket is shown. The betting
    // screen sets the same field to 'bets', so the screen initialised last decides its value.
    getInstance2('GuildYanWu8Service').jmType = jmType;
    showTimeBox(this.timeBox, () => tournament().getTopTimeLab());
    onTap(this.x_buZhenBtn, () => views().addSmallPanel(makeView('GuildYanWuSet')));
    onTap(this.x_jingCaiBtn, () => views().addSmallPanel(makeView('GuildYanWuJC')));
    onTap(this.x_chatBtn, () => {
      getInstance('ChatService').select = channel.world;
      views().addPanel('ChatControl');
    });
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDYANWU_MSG, MsgCMD.GUILDYANWU_STAGE, MsgCMD.GUILD_YANWU_MSG, MsgCMD.KICK_SHOW_LIST);
    this.bracketService.getMsg();
  }
  /**
   * A new zone redraws first and then asks, so the screen doesn't wait for the reply. A change of
   * stage leads to a new request only if the service isn't followed.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.KICK_SHOW_LIST) this.cost();
    else if (cmd === MsgCMD.GUILD_YANWU_MSG) {
      this.#zones?.refresh();
      this.refresh();
      this.bracketService.getMsg();
    } else if (cmd !== MsgCMD.GUILDYANWU_STAGE) this.refresh();
    else if (!this.bracketService.isFollowed) this.bracketService.getMsg();
  }

  refresh(): void {
    const service = this.bracketService;
    untilTold(() => service.isTold, this.bracket, ...family(this, 'badge'));
    // Entries without a guild id go first. Otherwise `findLast` below could pick such an entry
    // over a real guild with the same `zu`.
    const guilds = service.getInfoByZu().filter(({ mpId }) => mpId);
    // The array has 15 places whatever the service returns: a guild with `zu` 9 lands at index 8,
    // and a place without a guild stays undefined.
    const seats = Array.from({ length: SEATS }, (_, i) => guilds.findLast(({ zu }) => zu === i + 1));
    const shown: Seats<{ id: number; name: string }> = seats.map(
      (guild) => guild && { id: guild.mpId, name: nameWithServer(guild) },
    );
    showBracket(this.bracket, shown, ({ one, other }) =>
      views().addSmallPanel(makeView('GuildYanWuLx', [one?.id ?? 0, other?.id ?? 0])),
    );
    // Badges are matched to seats by position, so their order in the scene has to be that of
    // `seats`.
    for (const [i, badge] of family(this, 'badge').entries()) {
      const guild = seats[i];
      showBadge(badge, guild ? { colour: guild.colour, identification: guild.character } : NOBODY);
    }
    showTabs(this.x_zuList, GROUPS, {
      open: service.zu as (typeof GROUPS)[number],
      words: (group) => T.LEADINGROLE_2[group]! + T.ZU,
      onChange: (group) => {
        service.zu = group;
      },
    });
  }
}

export class GuildYanWu64 extends BracketView {
  protected get bracketService(): Bracket {
    return getInstance2('GuildYanWu64Service');
  }
  protected readonly screen = { jmType: 'groups', title: T.GUILDYANWU22 } as const;
}
registerView('GuildYanWu64', GuildYanWu64);

export class GuildYanWu8 extends BracketView {
  protected get bracketService(): Bracket {
    return getInstance2('GuildYanWu8Service');
  }
  protected readonly screen = { jmType: 'final', title: T.GUILDYANWU23 } as const;
}
registerView('GuildYanWu8', GuildYanWu8);
