/*
 * Shows the treasure store of the activity on view: its goods, the bar of its level and the next
 * award of its vault, with ways to the rules and to the vault. Opening the page asks the server
 * for the store and for the vault. Each reply, purchase or claim then arrives as a message that
 * redraws the whole page from the service. The page keeps no amounts of its own, so it can be
 * redrawn at any time.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TreasureStoreItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showGoods } from '../../common/goods.ts';
import type { StoreGoods } from './TreasureStoreService.ts';

/**
 * The level on which a full bar hides its numbers. It isn't read from the level table, so a change
 * in the number of levels has to be made here too.
 */
const LAST_LEVEL = 5;
const service = () => getInstance('TreasureStoreService');

class TreasureStoreItem extends TreasureStoreItemBaseItem<StoreGoods> {
  override dataChange(goods: StoreGoods): void {
    // Goods of type 2 on level 1 get a lock text that names level 2; undefined means that nothing
    // locks them.
    showGoods(this.goods, {
      award: goods.award,
      price: goods.cost,
      limit: service().limitOf(goods),
      lock: service().isUnlock(goods) ? undefined : fillIn(T.TREASURESTORE_LOCK, [goods.type]),
      isRed: false,
      buy: () => service().buy(goods),
    });
  }
}

/** The page of the treasure store. */
export class TreasureStore extends sceneView('TreasureStore/TreasureStore') {
  /**
   * Taken once, before the first redraw, because #showLevel overwrites the width of the bar and
   * needs the full one to scale from.
   */
  readonly #full = this.x_bar.width;

  override init(): void {
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_time, this.activityId, T.TREASURESTORE_GONE);
    showCurrencies(this.activityId, [service().getPropInfo()]);
    onTap(this.x_ruleBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.TRESURESTORE_TIP)),
    );
    for (const way of [this.x_detailBtn, this.x_target]) {
      onTap(way, () => getInstance('ViewControl').addSmallPanel(makeView('TreasureStoreBuild')));
    }
    // The icon takes no taps, because the whole box around it leads to the vault.
    this.x_propRT.mouseEnabled = false;
    this.x_done.text = T.JINDUYIDACHENG;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TREASURESTORE_GET_MSG);
    this.addMessage(MsgCMD.TREASURESTORE_BUY);
    this.addMessage(MsgCMD.TREASURESTORE_BACK_GET_MSG);
    this.addMessage(MsgCMD.TREASURESTORE_BACK_BUY);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // Two requests, because the store's reply doesn't hold the claims of the vault, which the red
    // dot depends on.
    service().getMsg();
    service().getBackMsg();
  }
  override recvMsg(): void {
    this.x_list.setData(service().getStoreArr(), TreasureStoreItem);
    this.#showLevel();
    this.#showTarget();
  }

  /**
   * Amounts count from the start of the level: with levels that end at 100 and 300, 180 spent
   * shows as 80/200 and fills 0.4 of the bar.
   */
  #showLevel(): void {
    const level = service().getNowStoreLvArr();
    if (!level) return;
    const { storeLv, readHaveNum, readNeedNum } = level;
    // Spending can go on past the last level, so the share is capped at 1. A level that needs
    // nothing counts as full, which also avoids dividing by 0.
    const share = readNeedNum > 0 ? Math.min(1, readHaveNum / readNeedNum) : 1;
    this.x_bar.width = this.#full * share;
    this.x_fntLv.rushFntHBox(this.x_lvBox, String(storeLv), FntCMD.FUND);
    this.x_numBox.visible = !(storeLv === LAST_LEVEL && share === 1);
    this.x_fntNum.rushFntHBox(this.x_numBox, `${readHaveNum}/${readNeedNum}`, FntCMD.PROP_WHITE);
  }
  #showTarget(): void {
    const target = service().getNextTargetBackInfo();
    const isDone = service().getBackArrIsAllUnlock();
    this.x_target.visible = !isDone;
    this.x_done.visible = isDone;
    // The dot doesn't depend on isDone, since awards that are all reached may still wait to be
    // claimed.
    this.x_red.visible = service().getBackRed();
    // Without any vault rows there is no award to draw; the visibility above is already set by
    // then, with isDone true.
    if (!target) return;
    showAward(this.x_propRT, target.award);
    this.x_need.text = fillIn(T.TREASURESTORE_NEED, [Tools.digitalConversion(target.num)]);
  }
}
registerView('TreasureStore', TreasureStore);
