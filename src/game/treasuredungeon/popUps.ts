/*
 * Draws the dungeon's pop-ups: awards for beaten guards, the ranking, awards by layer, and
 * merchants' goods. The views hold hardly any state of their own; they read the two dungeon
 * services, and taps go back to these as claims, requests for pages or purchases. Where a view has
 * to follow changes, `addViewHandler` subscribes to messages and `recvMsg` draws again from the
 * services.
 */
import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { getInstance, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Touch } from '../../engine/Node.ts';
import { AsgardIndianaShopListBaseItem } from '../../ui/cells.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import { type Claim, showClaim } from '../common/claimRow.ts';
import { showGoods } from '../common/goods.ts';
import { RankBoard } from '../common/RankBoard.ts';
import { ownEntryWithServer } from '../common/rankRow.ts';
import { LianYuInfernalRankItem, linesOf } from '../purgatory/shared/LianYuInfernalRank.ts';
import type { Goods } from './AsgardIndianaServiceShop.ts';
import { lookAt } from './cells.ts';
import type { LayerAward } from './LayerRuns.ts';
import type { Plot } from './map.ts';

const INGOT = 1;
const dungeon = () => getInstance('AsgardIndianaService');
const shop = () => getInstance('AsgardIndianaServiceShop');

class AsgardIndianaAwardItem extends sceneItem('AsgardIndiana/AsgardIndianaAwardItem')<Claim> {
  override dataChange(claim: Claim): void {
    showClaim(this.claim, claim);
  }
}

/** Awards for the guards that were defeated in this round. */
export class AsgardIndianaAward extends smallPanel('AsgardIndiana/AsgardIndianaAward') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_AWARD_REC);
    // A fight in the background may end meanwhile.
    this.addMessage(MsgCMD.ASGARD_REFRESH_MAP);
  }
  override recvMsg(): void {
    // The rows are rebuilt in full on every message, so count and state stay in step. With
    // `shouWeiNum` 4 and a row for 10 kills, the progress is the pair [4, 10].
    const claims = dungeon()
      .getAward()
      .map((row) => ({
        title: fillIn(T.ASGARD_KILLS, [row.killNum]),
        award: row.award,
        progress: [dungeon().shouWeiNum, row.killNum] as const,
        state: dungeon().stateOf(row),
        // Wrapped in a function, so that building the rows claims nothing.
        claim: () => dungeon().claimAward(row),
      }));
    EuiUtil.setListData(this.x_list, AsgardIndianaAwardItem, claims);
  }
}
registerView('AsgardIndianaAward', AsgardIndianaAward);

/** A tap on a hero shows him close up. */
class AsgardIndianaRankItem extends LianYuInfernalRankItem {
  override touchTapHandler({ target }: Touch): void {
    // Cells and heroes are matched by position: a tap inside the second cell finds `heroes[1]`.
    // While `x_team` is hidden nothing matches, and a tap elsewhere on the row does nothing.
    const hero = this.data.heroes.find((_, i) => this.x_team.visible && this.x_list.cellAt(i)?.contains(target));
    if (hero) lookAt(hero);
  }
}

/** How far everybody has come, the first three with their heroes. */
export class AsgardIndianaRank extends smallPanel('LianYuTrial/LianYuInfernalRank') {
  readonly #board = new RankBoard(this, {
    loadPage: (page) => dungeon().board.getRankMsg(page),
    cell: AsgardIndianaRankItem,
    rowsOf: linesOf,
  });

  override initData(): void {
    this.board.scoreHead.text = T.ASGARD_LAYER_HEAD;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_RANK_MSG);
    // The view subscribes before it asks, so that the reply can't be missed.
    dungeon().board.getRankMsg();
  }
  override recvMsg(): void {
    // The player's own entry is built from his rank and score, not looked up in the list, so it
    // doesn't depend on which pages are loaded.
    const { rank, score } = dungeon().board.getMyrankInfo();
    this.#board.show(dungeon().board.getRankList(), ownEntryWithServer(rank, score), dungeon().board.nextPage);
  }
}
registerView('AsgardIndianaRank', AsgardIndianaRank);

class AsgardIndianaSaoDangItem extends sceneItem('AsgardIndiana/AsgardIndianaSaoDangItem')<LayerAward> {
  override dataChange({ layer, award }: LayerAward): void {
    this.x_lab1.text = fillIn(T.ASGARD_LAYER_AWARD, [layer]);
    this.x_list.show(award, { merge: true });
  }
}

/** What a sweep or a run has brought, layer by layer. */
export class AsgardIndianaSaoDang extends smallPanel('AsgardIndiana/AsgardIndianaSaoDang')<readonly LayerAward[]> {
  override initData(layers: readonly LayerAward[]): void {
    EuiUtil.setListData(this.x_list, AsgardIndianaSaoDangItem, layers);
  }
}
registerView('AsgardIndianaSaoDang', AsgardIndianaSaoDang);

class AsgardIndianaShopList extends AsgardIndianaShopListBaseItem<Goods> {
  override dataChange(goods: Goods): void {
    const { award, cost, discount } = goods.config;
    // There is one of each item: `isBuy` is turned into 1 or 0, so bought goods count as 1 of 1
    // and others as 0 of 1.
    const limit = { bought: Number(shop().isBuy(goods.id)), most: 1, words: T.ASGARD_STOCK };
    showGoods(this.goods, { award, price: cost, discount, limit, buy: () => shop().buy(goods) });
  }
}

/** The goods of a merchant on the map; without one, of a merchant who is summoned. */
export class AsgardIndianaShop extends smallPanel('AsgardIndiana/AsgardIndianaShop')<Plot | null> {
  /**
   * Only asks for the goods. The list is filled in `recvMsg`, once a message tells that the
   * service has them.
   */
  override initData(merchant: Plot | null): void {
    if (merchant) shop().getStore(merchant);
    else shop().zhaoHuanSR();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_SHOP_MSG);
    this.addMessage(MsgCMD.ASGARD_STORE_BUY);
    this.addMessage(MsgCMD.ASGARD_ROUND_OVER);
  }
  override recvMsg(): void {
    this.x_list.setData(shop().locationStore, AsgardIndianaShopList);
  }
}
registerView('AsgardIndianaShop', AsgardIndianaShop);

/** Everything that merchants have shown in this round. What is bought stays in sight until the shop is opened again. */
export class AsgardIndianaShopAll extends smallPanel('AsgardIndiana/AsgardIndianaShopAll') {
  /**
   * Fetched once, when the view is created. A refresh draws this same list again, and each row
   * asks the service anew whether its goods are bought, so a purchase changes a row without
   * removing it.
   */
  readonly #goods = shop().getStores();

  override initData(): void {
    this.x_num.text = String(this.#goods.length);
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ASGARD_STORE_BUY);
    // The ingots in `x_lab1` have to follow changes in the player's goods too.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(..._received: Received): void {
    this.#refresh();
  }
  #refresh(): void {
    this.x_lab1.text = String(getInstance('UserDataModel').getCurrencyNum(INGOT));
    this.x_list.setData(this.#goods, AsgardIndianaShopList);
  }
}
registerView('AsgardIndianaShopAll', AsgardIndianaShopAll);
