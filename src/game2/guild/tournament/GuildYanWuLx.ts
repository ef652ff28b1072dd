/*
 * Shows a match between two guilds and the list of its single fights, with a replay where one can
 * be offered. The view is opened with a pair of guild ids and asks the match service for that
 * match. It draws from the service's `video`, once on opening and again with each message. Rows
 * get the two guild ids along with their fight, because the replay request needs them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showFacingTeams, winnerSide } from '../../../game/common/facingTeams.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showBadge } from '../../../game/guild/hall/badge.ts';
import { headsOf } from '../../../game/lineup/shownTeams.ts';
import type { YanWuVideoTeamInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

const matches = () => getInstance2('GuildYanWu8Service');

interface Fight {
  list: YanWuVideoTeamInfo;
  leftSchool: number;
  rightSchool: number;
}

class GuildYanWuLxList extends sceneItem('Game2/GuildYanWu/GuildYanWuLxList')<Fight> {
  override dataChange({ list: fight, leftSchool, rightSchool }: Fight): void {
    this.x_name1.text = fight.leftUserName;
    this.x_name2.text = fight.rightUserName;
    // A replay needs a decided fight with heroes on both sides. If one guild had no team left to
    // send, its list is empty and the row gets no replay, even if `win` names a winner.
    const isRecorded = fight.win !== 0 && fight.leftList.length > 0 && fight.rightList.length > 0;
    showFacingTeams(this.teams, {
      left: { heroes: headsOf({ list: fight.leftList }), power: fight.leftFightNum },
      right: { heroes: headsOf({ list: fight.rightList }), power: fight.rightFightNum },
      winner: winnerSide(fight.win, fight.leftUserId, fight.rightUserId),
      replay: isRecorded ? () => matches().jzLuXiang(leftSchool, rightSchool, fight.id) : undefined,
    });
  }
}

/** The fights of a match between two guilds, which are named by their ids. */
export class GuildYanWuLx extends smallPanel('Game2/GuildYanWu/GuildYanWuLx')<readonly [one: number, other: number]> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDYANWU_LX);
    // The ids are passed in the order in which the view was opened. The bracket passes 0 for a
    // seat without a guild.
    matches().askMatch(...this.data);
    // Draws at once, without waiting for the message: a match the service holds appears
    // immediately, and with none the match box is hidden.
    this.recvMsg();
  }
  override recvMsg(): void {
    const { video } = matches();
    this.x_matchBox.visible = video !== undefined;
    if (!video) return;
    showBadge(this.leftBadge, { colour: video.leftColour, identification: video.leftIdentification });
    showBadge(this.rightBadge, { colour: video.rightColour, identification: video.rightIdentification });
    // At this level `win` is a guild id, while in a single fight it is compared with the ids of
    // the two players. 0 means undecided and shows neither mark.
    this.x_leftWin.visible = video.win !== 0 && video.win === video.leftSchool;
    this.x_rightWin.visible = video.win !== 0 && video.win === video.rightSchool;
    this.x_leftName.text = nameWithServer({ serverId: video.leftServerId, name: video.leftSchoolName });
    this.x_rightName.text = nameWithServer({ serverId: video.rightServerId, name: video.rightSchoolName });
    this.x_leftNum.text = fillIn(T.YANWU_TEAMS, [video.leftSchoolLv, video.leftTeamNum]);
    this.x_rightNum.text = fillIn(T.YANWU_TEAMS, [video.rightSchoolLv, video.rightTeamNum]);
    // Taken from the reply and not from `this.data`, so that left and right in the replay request
    // agree with the sides drawn here.
    const { leftSchool, rightSchool } = video;
    EuiUtil.setListData(
      this.x_list,
      GuildYanWuLxList,
      video.list.map((list) => ({ list, leftSchool, rightSchool })),
    );
  }
}
registerView('GuildYanWuLx', GuildYanWuLx);
