/*
 * Shows the refining levels of the map on view, the attributes they add up to, and the cost and
 * gain of the next step. The view reads all of this from HyXpRefineService, and a tap just asks
 * that service to refine; the reply sends a message that brings the flow back to recvMsg. A second
 * panel lists the bonuses of the map and marks the active one.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { showCost } from '../../../game/common/cost.ts';
import type { Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { WjSdTzSxItemBaseItem } from '../../cells.ts';
import { mapName, showDial, showStarAttributes, turnDial } from './shown.ts';
import { showSuit } from './suitRows.ts';

const refining = () => getInstance2('HyXpRefineService');

/** Refines the sites of the star map on view. */
export class HyXpRefine extends sceneView('Game2/ZiWeiShenDian/HyXpRefine') {
  override init(): void {
    const name = mapName(getInstance2('HuanYuXingPanService').hyxpIndex);
    this.x_upLvLab.text = spaced(T.JINGLIAN);
    this.x_name.text = name;
    this.x_sxLab.text = name + T.JINGLIAN;
    turnDial(this);
    // The first drawing takes the same path as every later one, so everything that can change
    // belongs in recvMsg.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_REFINE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const { location, isTop } = refining();
    showDial(this, (site) => {
      const lv = refining().getRefinelv(site);
      // The arrow marks the site that is refined next, the first with the lowest level. Levels 3,
      // 2, 2 read "+3", "+2 ↑", "+2"; at the top no site has an arrow.
      return { words: !isTop && site === location ? `+${lv} ↑` : `+${lv}` };
    });
    showStarAttributes(this.x_list, refining().sxData());
    this.x_next.text = isTop ? T.MAX_LV : fillIn(T.ZWSD_NEXT_REFINING, [refining().getShuXing()]);
    this.price.box.visible = !isTop;
    // At the top getCost gives the word "max" instead of a cost, so it must not reach showCost.
    if (!isTop) showCost(this.price, refining().getCost(), { held: true });
    paintButton(this.x_upLvBtn, isTop ? 'grey' : 'yellow', this.x_upLvLab);
  }
  override touchTapHandler({ target }: Touch): void {
    // The tap is passed on at the top too; refine() then answers with a tip and sends nothing.
    if (target === this.x_upLvBtn) refining().refine();
    else if (target === this.x_tzBtn) getInstance('ViewControl').addSmallPanel(makeView('WjSdTzSx'));
  }
}
registerView('HyXpRefine', HyXpRefine);

type RefinedSuit = Readonly<Row<'zwsdRefineSuitConfig'>>;

class WjSdTzSxItem extends WjSdTzSxItemBaseItem<RefinedSuit> {
  override dataChange(row: RefinedSuit): void {
    // `activationId` is read for each row as it is drawn, and is 0 while no bonus is active.
    showSuit(this, fillIn(T.ZWSD_REFINED_SUIT, [row.classLv]), row, row.id === refining().activationId);
  }
}

/** The bonuses for maps whose sites have all reached a certain level. */
export class WjSdTzSx extends smallPanel('Game2/ZiWeiShenDian/WjSdTzSx') {
  override initData(): void {
    this.x_list.setData(refining().getSuitArr(), WjSdTzSxItem);
  }
}
registerView('WjSdTzSx', WjSdTzSx);
