import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ArenaHeroItem } from '../../../game/arena/rival/cells.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { YanWuSchoolTeamInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { tournamentLineup } from './lineup.ts';

const teams = () => getInstance2('GuildYanWuService').teams;

interface TeamRow {
  /** The team's id, by which the list knows its rows: it isn't scrolled when the server sends all teams anew. */
  id: number;
  team: YanWuSchoolTeamInfo;
  /** The team's place among those that fight, from 1. */
  place: number;
  /** The team that is to change places; 0: none. */
  moving: number;
  move(): void;
}

class GuildYanWuSetList extends sceneItem('Game2/GuildYanWu/GuildYanWuSetList')<TeamRow> {
  override dataChange({ team, place, moving, move }: TeamRow): void {
    const { userId, fashion, sexId, frameId, serverId, petName, fightNum, number, state, teamList } = team;
    const isHidden = state !== 0;
    const head = getInstance('LeadActorService').getHeadImage(fashion, sexId);
    this.x_own.visible = userId === getInstance('UserDataModel').user_id;
    this.x_num.text = place;
    this.x_head.initHead(head, frameId, true, this, () => lookAtPlayer(userId));
    this.x_name.text = nameWithServer({ serverId, name: petName });
    this.x_power.text = powerWords(fightNum);
    this.x_hidden.visible = isHidden;
    this.x_swapBtn.label = moving === number ? T.YANWU_CANCEL : moving ? T.YANWU_SWAP_HERE : T.YANWU_SWAP;
    this.x_hideBtn.label = isHidden ? T.YANWU_SHOW : T.YANWU_HIDE;
    onTap(this.x_swapBtn, move);
    onTap(this.x_hideBtn, () => teams().conceal(number));
    EuiUtil.setListData(
      this.x_heroes,
      ArenaHeroItem,
      teamList.map((hero) => ({ hero })),
    );
  }
}

/** The teams of the player's guild in the order in which they fight, and the way to his own line-up. */
export class GuildYanWuSet extends smallPanel('Game2/GuildYanWu/GuildYanWuSet') {
  #moving = 0;

  override initData(): void {
    onTap(this.x_lineupBtn, () => getInstance('ViewControl').addPanel('HeroDmblControl', tournamentLineup));
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDYANWU_ZRMSG, MsgCMD.GUILDYANWU_SET);
    teams().getMsg();
  }
  override recvMsg(): void {
    this.#refresh();
  }
  #refresh(): void {
    const [{ list }, moving] = [teams(), this.#moving];
    this.x_lab.text = moving
      ? fillIn(T.YANWU_CHOOSE, [list.findIndex((it) => it.number === moving) + 1])
      : T.YANWU_ORDER;
    EuiUtil.setListData(
      this.x_list,
      GuildYanWuSetList,
      list.map((team, i) => ({ id: team.number, team, place: i + 1, moving, move: () => this.#move(team.number) })),
    );
  }
  /** The first tap chooses a team, the second one the team with which it changes places. */
  #move(number: number): void {
    const moving = this.#moving;
    this.#moving = moving ? 0 : number;
    if (moving && moving !== number) teams().swap(moving, number);
    this.#refresh();
  }
}
registerView('GuildYanWuSet', GuildYanWuSet);
