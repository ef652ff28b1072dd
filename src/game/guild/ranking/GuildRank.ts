/*
 * Draws the guild's ranking as a list of rows and a podium. Opening the panel first draws what
 * `GuildRankService` still holds and then asks for fresh rows. The reply is stored in that service
 * and announced as `GUILD_RANK`, which leads back here to another draw, as does a change of the
 * player's power. The rows are read from the service at each draw, so the panel keeps no copy.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { AssociationMemberRankInfo } from '../../../schema/types.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showPodium } from '../../common/podium.ts';
import { onlyOthersTappable, showRank } from '../../common/rankRow.ts';
import { shownPower } from '../../common/shownPower.ts';
import { dutyName } from '../hall/duty.ts';

export class GuildRankList extends sceneItem('Guild/GuildRank/GuildRankList')<AssociationMemberRankInfo> {
  override dataChange(row: AssociationMemberRankInfo): void {
    // A `realm` of 0 skips the table. That case and a realm without a row both end as an empty
    // `detail`.
    const realm = row.realm ? Table.get('leadingRealmConfig', row.realm) : null;
    const score = shownPower(row.userId, row.rankData);
    showRank(this.rank, { ...onlyOthersTappable(row), score, detail: realm?.realmName ?? '' });
    this.x_duty.text = dutyName(row.duty);
  }
}

/** The members of the guild, the three strongest on a podium. */
export class GuildRank extends smallPanel('Guild/GuildRank/GuildRank') {
  override initData(): void {
    // Runs before the request, so the rows of the last reply show while the new ones are on their
    // way.
    this.#refresh();
    getInstance('GuildRankService').getMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_RANK, MsgCMD.RUSH_PLAYER_POWER);
  }
  override recvMsg(): void {
    this.#refresh();
  }
  #refresh(): void {
    const { userRankMsg } = getInstance('GuildRankService');
    // Gives the podium copies with the mount fields under two further names. The spread leaves the
    // service's own rows unchanged, and the list below gets those originals.
    const holders = userRankMsg.map((row) => ({ ...row, mount: row.mountId, mountHxStage: row.mountStage }));
    EuiUtil.setListData(this.x_list, GuildRankList, userRankMsg);
    // An empty list means that the server hasn't told yet, because the player himself is in the ranking.
    showPodium(this, holders.length ? holders : undefined);
  }
}
registerView('GuildRank', GuildRank);
