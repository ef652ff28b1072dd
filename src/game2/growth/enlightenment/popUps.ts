/*
 * Fills the four small panels of enlightenment: the attributes so far, the two that follow a
 * special step, and the awards. They take no arguments and read the present row or the award list
 * from the service. The two success panels compare that row with the one before it, so they must
 * be opened after the level has risen, as `upLvCall` does. Only the award panel listens for a
 * message: a claim goes to the service, whose message makes the panel build its list again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { WuDaoAwardItemBaseItem } from '../../cells.ts';
import { getAttInfoByConfig, linesOf, previousOf } from './ladder.ts';
import { figureImage, showGrade } from './show.ts';
import type { AwardRow } from './WuDaoService.ts';

const enlightenment = () => getInstance2('WuDaoService');

/** All attributes that enlightenment has brought so far. */
export class WuDaoAttPanel extends smallPanel('Game2/WuDao/WuDaoAttPanel') {
  override initData(): void {
    const row = enlightenment().getConfigByLv();
    showGrade(this.grade, row);
    this.x_figure.skin = figureImage();
    // Without a next row the lines carry present values only, and attributes still at 0 are listed
    // too.
    showChanges(this.x_list, linesOf(row));
  }
}
registerView('WuDaoAttPanel', WuDaoAttPanel);

/** Shows after a breakthrough into the next layer. */
export class WuDaoSuccessPanel1 extends smallPanel('Game2/WuDao/WuDaoSuccessPanel1') {
  override initData(): void {
    const row = enlightenment().getConfigByLv();
    showGrade(this.grade, row);
    // Lists only the attributes that rose; if there is no previous row, the list is empty.
    showChanges(this.x_list, getAttInfoByConfig(previousOf(row), row));
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('WuDaoSuccessPanel1', WuDaoSuccessPanel1);

/** Shows after the step into the next grade. */
export class WuDaoSuccessPanel2 extends smallPanel('Game2/WuDao/WuDaoSuccessPanel2') {
  override initData(): void {
    const row = enlightenment().getConfigByLv();
    // When the row just reached is a breakthrough, `layerStars` counts the layer left behind as
    // full, so its star is lit here.
    showGrade(this.before, previousOf(row));
    showGrade(this.grade, row);
    showChanges(this.x_list, getAttInfoByConfig(previousOf(row), row));
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('WuDaoSuccessPanel2', WuDaoSuccessPanel2);

class WuDaoAwardItem extends WuDaoAwardItemBaseItem<AwardRow> {
  override dataChange(row: AwardRow): void {
    showClaim(this.claim, {
      title: row.icon,
      award: row.award,
      progress: [enlightenment().wdLv, row.needLv],
      state: enlightenment().stateOf(row),
      words: T.LINGQU,
      // `drawAward` checks the state again at the tap, so a row claimed in the meantime sends
      // nothing.
      claim: () => enlightenment().drawAward(row),
    });
  }
}

export class WuDaoAwardPanel extends smallPanel('Game2/WuDao/WuDaoAwardPanel') {
  override initData(): void {
    this.x_list.setData(enlightenment().getAwardConfig(), WuDaoAwardItem);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WUDAODRAWSUCCESS);
  }
  override recvMsg(): void {
    // A claim changes the award's place as well as its state, so the whole list is fetched and
    // sorted anew.
    this.initData();
  }
}
registerView('WuDaoAwardPanel', WuDaoAwardPanel);
