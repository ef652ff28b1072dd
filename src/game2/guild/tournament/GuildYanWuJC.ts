/*
 * Lists the player's bets in a pop-up, one row for a match with both guilds, the backed side and
 * the winner. Opening it asks the betting service for the records, and the list is filled once the
 * service reports that they have arrived.
 */
import { MsgCMD } from '../../../core/events.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { costItems } from '../../../game/common/cost.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { badgePicture } from '../../../game/guild/hall/badge.ts';
import type { YanWuGuessingRecordInfo } from '../../../schema/types.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { readBetGuild } from './guilds.ts';

const bets = () => getInstance2('GuildYanWuJingCaiService');

class GuildYanWuJCList extends sceneItem('Game2/GuildYanWu/GuildYanWuJCList')<YanWuGuessingRecordInfo> {
  override dataChange(bet: YanWuGuessingRecordInfo): void {
    for (const side of [1, 2] as const) {
      const guild = readBetGuild(bet[`schoolData${side}`]);
      this[`x_img${side}`].skin = badgePicture(guild.colour);
      this[`x_haoLab${side}`].text = guild.character;
      this[`x_nameLab${side}`].text = nameWithServer(guild);
      this[`lvLabel${side}`].text = guild.lv;
      // In a record `backed` and `winner` are compared with the side, 1 or 2, whereas the betting
      // service's fields of the same names hold guild ids. With `backed` 2 and `winner` 1, the bet
      // mark is on the right side and the win mark on the left. Any other value leaves both marks
      // hidden.
      this[`x_bet${side}`].visible = bet.backed === side;
      this[`x_win${side}`].visible = bet.winner === side;
    }
    this.x_lab1.text = getInstance2('GuildYanWuService').getScheduleNum(bet.scheduleNum);
    // The stake comes from the settings and not from the bet, so it is the same in every row.
    const [item] = costItems(textSetting('yanwu_invest'));
    this.x_icon.skin = item?.smallIcon ?? '';
    this.x_lab3.text = priceNumber(item?.num ?? 0);
  }
}

/** The player's bets. */
export class GuildYanWuJC extends smallPanel('Game2/GuildYanWu/GuildYanWuJC') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDYANWU_JC_RECORD);
    bets().record();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, GuildYanWuJCList, bets().guessinglList);
  }
}
registerView('GuildYanWuJC', GuildYanWuJC);
