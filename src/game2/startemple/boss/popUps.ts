/*
 * Holds two pop-ups about the boss on view: the awards of his levels, and his ranking with
 * replays. The preview reads the design table at once. The ranking asks the server when it opens
 * and fills its list when WJSD_RANK tells that the reply is stored in the service.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { awardOfGroups } from '../../../game/common/awardGroups.ts';
import { showPlace } from '../../../game/common/rankRow.ts';
import type { RankGeneralInfo } from '../../../schema/types.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { WjSdPreviewItemBaseItem, WjSdRankItemBaseItem } from '../../cells.ts';
import type { BossLevel } from '../rules.ts';

const boss = () => getInstance2('WjSdBossService');

class WjSdPreviewList extends WjSdPreviewItemBaseItem<BossLevel> {
  override dataChange({ text, award }: BossLevel): void {
    this.x_title.text = text;
    this.x_awardList.show(awardOfGroups(award), { merge: true });
  }
}

/** What each level of a boss may bring. */
export class WjSdPreview extends smallPanel('Game2/ZiWeiShenDian/WjSdPreview') {
  override initData(): void {
    this.x_list.setData(boss().levelsOf(), WjSdPreviewList);
  }
}
registerView('WjSdPreview', WjSdPreview);

class WjSdRankList extends WjSdRankItemBaseItem<RankGeneralInfo> {
  override dataChange({ rank, name, fightNum, rankData, fashion, sexId, frameId, userId }: RankGeneralInfo): void {
    showPlace({ medal: this.x_rankImg, place: this.x_rankLab }, rank);
    this.x_head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
    this.x_name.text = name;
    this.x_power.text = digitalConversion(fightNum);
    this.x_skillNum.text = rankData;
    // The row is the index in the list, counted from 0, and not the rank: the third entry gives 2.
    // The service keeps it during the replay, so that the ranking can open there again.
    onTap(this.x_lookImg, () =>
      boss().watch(
        userId,
        boss().rankList.findIndex((it) => it.userId === userId),
      ),
    );
  }
}

/** The ranking of a boss. After a replay it opens at the player whose run was shown. */
export class WjSdRank extends smallPanel('Game2/ZiWeiShenDian/WjSdRank') {
  override addViewHandler(): void {
    // The panel listens before it asks, so that the message sent on the reply finds it ready.
    this.addMessage(MsgCMD.WJSD_RANK);
    boss().getRank();
  }
  override recvMsg(): void {
    const { rankList, jumpIndex } = boss();
    const own = rankList.find(({ userId }) => userId === getInstance('UserDataModel').user_id);
    // After an ordinary opening this is 0, the top; after a replay of the fifth row it is 4.
    this.x_list.nowDataIndex = jumpIndex;
    this.x_list.setData(rankList, WjSdRankList);
    // A player who isn't in the list, or stands in it with rank 0, is shown as unranked.
    this.x_own.text = own && own.rank > 0 ? own.rank : T.NO_RANK;
  }
}
registerView('WjSdRank', WjSdRank);
