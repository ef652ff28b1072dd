/*
 * Shows the rank awards in two tabs: those a player claims after reaching a rank, and those for
 * the season's end, which are only listed. Rows and claim states come from the standings service.
 * A claim goes out from a cell; the server's reply makes the service send TEAMARENA_AWARD, and the
 * panel then rebuilds the claimable list and its dots.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { showClaim } from '../../common/claimRow.ts';
import { claimableFirst } from '../../common/claimState.ts';
import { awardKind, type DanAward } from './TeamArenaAwardAndRankService.ts';

const standings = () => getInstance('TeamArenaAwardAndRankService');
const danOf = ({ dan }: DanAward) => Table.get('teamArenaDanConfig', dan);

/** An award for reaching a rank. */
class TeamArenaAwardItem1 extends sceneItem('TeamArena/TeamArenaAwardItem1')<DanAward> {
  override dataChange(row: DanAward): void {
    const { award, num } = row;
    const dan = danOf(row);
    const { fightCount, myTeam } = getInstance('TeamArenaService');
    // Claiming takes both the rank and enough matches, but the progress shows them in turn: with
    // 80 points of a needed 100 it is 80 of 100, and from 100 points on it counts matches, such as
    // 2 of 5. If the table has no row for the rank, matches are counted at once.
    const lacksPoints = dan !== null && myTeam.integral < dan.exp;
    showClaim(this.claim, {
      title: fillIn(T.TEAMARENA_REACH, [dan?.name ?? '', num]),
      award,
      progress: lacksPoints ? [myTeam.integral, dan.exp] : [fightCount, num],
      state: standings().stateOf(row),
      claim: () => standings().claim(row),
    });
  }
}

/** An award at the season's end. */
class TeamArenaAwardItem2 extends sceneItem('TeamArena/TeamArenaAwardItem2')<DanAward> {
  override dataChange(row: DanAward): void {
    const dan = danOf(row);
    if (!dan) return;
    this.x_icon.skin = dan.icon;
    this.x_iconName.text = dan.name;
    this.x_list.show(row.award);
  }
}

/** The awards for the team's rank. */
export class TeamArenaAward extends smallPanel('TeamArena/TeamArenaAward') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), Object.values(awardKind), { onChange: () => this.#showPage() });

  override initData(): void {
    // Filled just once: these rows come from the config table alone, and no claim changes them.
    EuiUtil.setListData(this.x_seasonList, TeamArenaAwardItem2, standings().awardsOf(awardKind.season));
    this.recvMsg();
    this.#showPage();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMARENA_AWARD);
  }
  override recvMsg(): void {
    const rows = claimableFirst(standings().awardsOf(awardKind.reached), (row) => standings().stateOf(row));
    EuiUtil.setListData(this.x_reachedList, TeamArenaAwardItem1, rows);
    // Season awards come by mail, so their tab gets no dot.
    this.#tabs.showDots((kind) => kind === awardKind.reached && standings().awardRedAll());
  }
  #showPage(): void {
    const isSeason = this.#tabs.chosen === awardKind.season;
    this.x_reached.visible = !isSeason;
    this.x_season.visible = isSeason;
    this.x_note.visible = isSeason;
  }
}
registerView('TeamArenaAward', TeamArenaAward);
