/*
 * Holds the two pop-ups that open from the trial's levels: a rival to fight, and a chest to buy
 * from. Both take their content from the trial's service and send the player's wishes back to it.
 * The rival arrives complete as the view's data, whereas the chest gets just a level number and
 * has to ask for its goods.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { DunJiaHeroEnemyList, DunJiaMysteriousList } from './cells.ts';
import { type Rival, stagedTrial } from './DunJiaService.ts';
import { levelWords } from './words.ts';

/** The rival on a level, and his heroes. */
export class DunJIaChallenge extends smallPanel('DunJia/DunJIaChallenge')<Rival> {
  override initData({ levelId, card, fightMsg }: Rival): void {
    this.x_lab0.text = levelWords(levelId);
    this.x_headUi.initHead(card.headImage, card.frameId);
    this.x_nameLab.text = card.name;
    this.x_powerLab.text = digitalConversion(fightMsg.fightNum);
    this.x_heroList.setData(fightMsg.heroList, DunJiaHeroEnemyList);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.QINMENDUNJIA_RED);
  }
  /** Closes when a fight has ended in the background, or a new day has begun: this rival may be gone or have wounds. */
  override recvMsg(): void {
    this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) stagedTrial().targetFight();
  }
}
registerView('DunJIaChallenge', DunJIaChallenge);

/** The goods of the chest on a level. */
export class DunJiaMysteriousShop extends smallPanel('DunJia/DunJiaMysteriousShop')<number> {
  override initData(): void {
    this.x_lab0.text = T.MICANGSHANGDIAN;
    this.x_okBtn.label = T.GUANBI;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DUNJIA_ENEMY);
    this.addMessage(MsgCMD.PENGLAIQIYV_LINGDIAN);
    // Asked for after both listeners are in place, so that the answer can't slip by. `initData`
    // has set only the words; the list is filled in `recvMsg`.
    stagedTrial().levelMsg(this.data);
  }
  override recvMsg(...[event]: Received): void {
    // This message closes the shop; the other one redraws the goods, for instance with a new
    // `isBought`.
    if (event === MsgCMD.PENGLAIQIYV_LINGDIAN) {
      this.cost();
      return;
    }
    // The view knows the level, but goods are kept by the chest's id: level 4 leads to chest 104
    // in the tests. Until the level is found, the list stays as it is.
    const chest = stagedTrial().levelShow.find(({ levelId }) => levelId === this.data);
    if (chest) EuiUtil.setListData(this.x_list, DunJiaMysteriousList, stagedTrial().getShop(chest.id));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) this.cost();
  }
}
registerView('DunJiaMysteriousShop', DunJiaMysteriousShop);
