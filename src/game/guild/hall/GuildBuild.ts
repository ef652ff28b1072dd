/*
 * Shows today's builds of the guild, the award and price of the player's next one, and the button
 * for it. `GuildHallService` holds this state, and `#refresh` draws it anew at each message. A tap
 * only calls `build`; the changed count and log come back through `GUILD_BUILDALL_MSG`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_space } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { GuildBuildListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import type { BuildLine } from './buildLog.ts';

const hall = () => getInstance('GuildHallService');

class GuildBuildList extends GuildBuildListBaseItem<BuildLine> {
  override dataChange({ text, name, time }: BuildLine): void {
    // A `text` of 0 marks a free build, whose line mentions no ingots.
    const isPaid = text !== 0;
    this.x_name1.visible = isPaid;
    this.x_name2.visible = !isPaid;
    this.x_name1.text = `${name} ${T.JUANXIAN}${T.YUANBAO}，${T.GUILDBUILD0}`;
    this.x_name2.text = `${name} ${T.GUILDBUILD0}`;
    this.x_time.text = alltime_space(TimeUtil.now() - time);
  }
}

/** Builds the guild up: the first time each day for free, then for ingots. */
export class GuildBuild extends smallPanel('Guild/GuildHall/GuildBuild') {
  override initData(): void {
    // Draws what is already known, so that the panel isn't blank until the answer comes.
    this.#refresh();
    hall().getBuildMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_BUILDALL_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  #refresh(): void {
    const { nextBuild, num, log } = hall();
    const rows = Table.getAll('associationBuildConfig');
    this.x_count.text = fillIn(T.GUILD_BUILDS, [num, rows.length]);
    // After the day's last build there is no next row, so the award of the last one stays on show.
    this.x_awardList.show((nextBuild ?? rows.at(-1))?.award);
    this.price.icon.visible = nextBuild !== null;
    // Emptied first, because `showCost` runs only if there is a next build.
    this.price.amount.text = '';
    if (nextBuild) showCost(this.price, nextBuild.cost);
    this.x_btn.label = nextBuild ? T.GUILD_BUILD : T.GUILD_BUILT;
    paintButton(this.x_btn, nextBuild ? 'yellow' : 'grey');
    this.x_red.visible = hall().getGuildRed();
    this.x_list.setData(log, GuildBuildList);
  }
  override touchTapHandler({ target }: Touch): void {
    // The grey button reacts, too: `build` itself checks membership, the day's limit and the cost,
    // and tells the player when no build is left.
    if (target === this.x_btn) hall().build();
  }
}
registerView('GuildBuild', GuildBuild);
