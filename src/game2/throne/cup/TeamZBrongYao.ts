/*
 * Shows the podium and the further ranks of a chosen group, the player's own standing, and the
 * current round and time. Ranks and standing come from `TeamZBrongYaoService`, asked for when the
 * handlers are added and at each change of tab, and drawn on TEAMZBS_MSG. Round and time come from
 * `TeamZBService` and are renewed by `upDate` as well, since they change without an event.
 * `seatOf` turns a team into the figure that the podium shows.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { lookAtPlayer } from '../../../game/common/lookAtPlayer.ts';
import { showPodium } from '../../../game/common/podium.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { shopGroup } from '../../../game/shop/hub/shops.ts';
import { REALM_SHOP } from '../../../game/throne/XianYuShopService.ts';
import type { TeamArenaRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { group } from './bracket.ts';
import { emblemOf } from './teams.ts';

const SHOP = { type: shopGroup.contests, selectId: REALM_SHOP };
const PODIUM = 3;

const cup = () => getInstance2('TeamZBService');
const honours = () => getInstance2('TeamZBrongYaoService');

/** A team's place on the podium shows its captain. */
function seatOf({ rank, teamName: name, list1 }: TeamArenaRankInfo) {
  // If no member has duty 1, the first one stands in. With an empty `list1`, `captain` is
  // undefined and the defaults below apply.
  const captain = list1.find(({ duty }) => duty === 1) ?? list1[0];
  // The defaults let a seat be built even without a captain: user 0, sex 1, no fashion and no
  // mount.
  const { userId = 0, sex: sexId = 1, fashion = 0, mountId: mount = 0, mountStage: mountHxStage = 0 } = captain ?? {};
  const { mountSkinId = 0, title = 0 } = captain ?? {};
  // The names follow what `showPodium` takes, hence `mount` and `mountHxStage`. `look` keeps the
  // captain's id for a later tap.
  return { rank, name, sexId, fashion, mount, mountHxStage, mountSkinId, title, look: () => lookAtPlayer(userId) };
}

class TeamZBrongYaoItem extends sceneItem('Game2/TeamZhengBaiSai/TeamZBrongYaoItem')<TeamArenaRankInfo> {
  override dataChange({ rank, teamId, teamName }: TeamArenaRankInfo): void {
    this.x_place.text = fillIn(T.TEAMZBS_PLACE, [rank]);
    this.x_emblem.skin = emblemOf(teamId);
    this.x_name.text = teamName;
  }
}

/** The team cup's first page: the best teams of the last season, and where the player stands in this one. */
export class TeamZBrongYao extends sceneView('Game2/TeamZhengBaiSai/TeamZBrongYao') {
  readonly #groups = new TabRow(family(this, 'x_group'), [group.king, group.star], {
    // Just asks; the former group's teams stay on the page until the reply's event redraws it.
    onChange: (chosen) => honours().getMsg(chosen),
  });

  override init(): void {
    untilTold(() => honours().isTold, this.x_bestRank, this.x_status);
    // Draws at once with whatever the service has, so a page opened again needn't wait for the
    // reply.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMZBS_MSG);
    TimeUtil.addTimer(this);
    honours().getMsg(this.#groups.chosen);
  }
  override recvMsg(): void {
    const { rankModel, standing, isTold } = honours();
    // Undefined means that the ranking isn't known yet, which differs from an empty array, a known
    // ranking without teams.
    showPodium(this, isTold ? rankModel.map(seatOf) : undefined);
    // The podium takes ranks 1 to 3, so the list begins after them: of the ranks 1 to 5, it shows
    // 4 and 5. The filter goes by `rank` and not by position, so the order of `rankModel` doesn't
    // matter here.
    EuiUtil.setListData(
      this.x_list,
      TeamZBrongYaoItem,
      rankModel.filter(({ rank }) => rank > PODIUM),
    );
    // Ranks start at 1; a `historyRank` of 0 means that there is none to show.
    this.x_bestRank.text = standing.historyRank > 0 ? standing.historyRank : T.NO_RANK;
    // Picks the text by group. A status that is neither king nor star finds no entry and gets the
    // fallback.
    this.x_status.text = { [group.king]: T.WANGZHEZU, [group.star]: T.XINGYAOZU }[standing.statusRank] ?? T.WZDFS_LAB15;
    this.upDate();
  }
  upDate(): void {
    this.x_round.text = cup().getSaiCheng();
    this.x_time.text = cup().getSeasonTime();
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // The award pop-up opens with the star group, whichever tab is chosen here.
    if (target === this.x_shopBtn) views.addPanel('ArenaShopControl', SHOP);
    else if (target === this.x_awardBtn) views.addSmallPanel(makeView('TeamZBAward', group.star));
    else if (target === this.x_explain) showRules(T.TEAMZBS_SHUOMING);
  }
}
registerView('TeamZBrongYao', TeamZBrongYao);
