/*
 * Shows one duel in a small panel: both players at the top and a list of their fights below. The
 * panel receives a `DuelDetail` and pairs it with each fight, and every list cell draws its two
 * teams, the winner's mark and the replay button from that pair. Either player may be absent,
 * which both the header and the cells allow for.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { showFacingTeams, winnerSide } from '../../../game/common/facingTeams.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showGrid } from '../../../game/common/TeamGrid.ts';
import { type DuelFight, shownTeam } from '../../../game/lineup/shownTeams.ts';
import type { ThroneUserRoleInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TPRecordDetailListBaseItem } from '../../cells.ts';

export interface DuelDetail {
  left: ThroneUserRoleInfo | undefined;
  right: ThroneUserRoleInfo | undefined;
  fights: readonly DuelFight[];
  /** Shows a fight again. Left out where none is recorded. */
  replay?: (fight: number) => void;
}

/**
 * A cell gets a single data item, but it needs the duel as well: the players' ids decide which
 * side won, and `replay` comes from there.
 */
interface ShownFight {
  fight: DuelFight;
  detail: DuelDetail;
}

class FightCell extends TPRecordDetailListBaseItem<ShownFight> {
  override dataChange({ fight, detail }: ShownFight): void {
    const { left, right, replay } = detail;
    const leftGrid = {
      icons: family(this, 'x_leftIcon'),
      levels: family(this, 'x_lvBoxL'),
      writers: family(this, 'x_lvL'),
    };
    const rightGrid = {
      icons: family(this, 'x_rightIcon'),
      levels: family(this, 'x_lvBoxR'),
      writers: family(this, 'x_lvR'),
    };
    // `showFacingTeams` works on named nodes. The two grids have no node of their own, so each is
    // wrapped in an object whose `show` fills the icons of its side.
    const nodes = {
      leftGrid: { show: (team: Parameters<typeof showGrid>[1]) => showGrid(leftGrid, team, 'left') },
      rightGrid: { show: (team: Parameters<typeof showGrid>[1]) => showGrid(rightGrid, team, 'right') },
      leftPower: this.x_power1,
      rightPower: this.x_power2,
      leftMark: this.x_winImg1,
      rightMark: this.x_winImg2,
      replay: this.x_recordBtn,
    };
    // An absent player counts as id 0. The replay is offered only if the duel has one and the
    // fight has a winner, and it passes the fight's own number, not its place in the list.
    showFacingTeams(nodes, {
      left: shownTeam(fight.left),
      right: shownTeam(fight.right),
      winner: winnerSide(fight.winUserId, left?.userId ?? 0, right?.userId ?? 0),
      replay: replay && fight.winUserId ? () => replay(fight.fight) : undefined,
    });
  }
}

/** The fights of a duel of three teams, with both players. */
export class TPRecordDetailPanel extends smallPanel('Game2/ThronePeak/TPRecordDetailPanel')<DuelDetail> {
  override initData(detail: DuelDetail): void {
    // Index 0 is the left player and 1 the right, so the nodes of each family have to stand in
    // that order.
    for (const [i, player] of [detail.left, detail.right].entries()) {
      // The defaults keep the calls below valid for an empty side, which then gets no head, a
      // placeholder name and no level.
      const { fashion = 0, sexId = 1, frameId = 0, lv = 0 } = player ?? {};
      const head = player ? getInstance('LeadActorService').getHeadImage(fashion, sexId) : '';
      family(this, 'x_head')[i]!.initHead(head, frameId);
      // These records call the name `petName`, whereas `nameWithServer` reads `name`.
      family(this, 'x_name')[i]!.text = player ? nameWithServer({ ...player, name: player.petName }) : T.XUWEIYIDAI;
      family(this, 'x_lv')[i]!.text = player ? fillIn(T.WZDFS_LEVEL, [lv]) : '';
    }
    this.x_list.setData(
      detail.fights.map((fight) => ({ fight, detail })),
      FightCell,
    );
  }
}
registerView('TPRecordDetailPanel', TPRecordDetailPanel);
