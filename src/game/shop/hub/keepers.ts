/** The services of the shops that this area runs itself. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { swichParm } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { serverDay } from '../../city/OpenService.ts';
import { CountedShop } from './CountedShop.ts';
import { type LimitedCommodity, LimitShop } from './LimitShop.ts';
import { type Commodity, shopGroup } from './shops.ts';

const RACE_MSG = 31003;
const RACE_BUY = 31004;
const RANKED_MSG = 31100;
const RANKED_BUY = 31101;

/**
 * Needs neither a `load` nor a `requestPurchase` of its own: the base sends the common commands
 * with the type and id given here.
 */
export class ArenaShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, 1);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeArenaConfig');
  }
}
register('ArenaShopService', ArenaShopService);

/** The shop of the league. Its goods unlock with the player's division. */
export class RankMatchShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, 3);
  }
  goods(): Commodity[] {
    const league = getInstance('RankMatchService');
    const lockOf = (division: number) => ({ words: fillIn(T.SHOP_NEEDS_DIVISION, [league.getRankName(division)]) });
    // In this table `type` is the division needed and `price` the cost. `type` is taken out of the
    // row, and `price` becomes the `cost` that the base charges. Goods that need division 4 are
    // locked at 3 and open at 4.
    return Table.getAll('storeRankingConfig').map(({ type: division, price, ...row }) => ({
      ...row,
      cost: price,
      lock: league.userRankingDw < division ? lockOf(division) : undefined,
    }));
  }
  override load(done: () => void): void {
    const league = getInstance('RankMatchService');
    // A division of 0 counts as not known yet. The shop's own request doesn't wait for the
    // league's answer, so goods may look locked at first; `goods` reads the division anew on each
    // call.
    if (!league.userRankingDw) league.getMsg();
    const take = (reply: Replies[typeof RANKED_MSG]): void => {
      // The counts must be taken before `done`, because the redraw that it causes finds no goods
      // while they are unknown.
      this.takeState({ bought: reply.rankingStoreMsg });
      done();
    };
    SocketControl.fetch(RANKED_MSG, take, this, null, () => this.notLoaded(done));
  }
  protected override requestPurchase(commodityId: number, num: number): void {
    SocketControl.send(
      RANKED_BUY,
      { commodityId, num },
      (reply) => this.bought(reply, commodityId, num),
      this,
      this.notBought,
    );
  }
}
register('RankMatchShopService', RankMatchShopService);

export class RaceRecruitShopService extends CountedShop {
  constructor() {
    super(shopGroup.items, 2);
  }
  goods(): Commodity[] {
    // `getShopConfig` filters by `race`, so the table's `typeRace` is copied to that name.
    return Table.getAll('storeRaceConfig').map((row) => ({ ...row, race: row.typeRace }));
  }
  override load(done: () => void): void {
    const take = (reply: Replies[typeof RACE_MSG]): void => {
      this.takeState({ bought: reply.raceStoreMsg });
      done();
    };
    SocketControl.fetch(RACE_MSG, take, this, null, () => this.notLoaded(done));
  }
  protected override requestPurchase(commodityId: number, num: number): void {
    SocketControl.send(RACE_BUY, { commodityId, num }, this.buyCall, this, this.notBought);
  }
  /**
   * The handler gets the request as its second argument, which tells what was bought. The reply
   * packs award and cost into one text; a part that is missing becomes empty.
   */
  buyCall({ msg }: Replies[typeof RACE_BUY], { commodityId, num }: Requests[typeof RACE_BUY]): void {
    const { award = '', cost = '' } = swichParm(msg);
    this.bought({ award, cost }, commodityId, num);
  }
}
register('RaceRecruitShopService', RaceRecruitShopService);

/** The item store. The player's level and the server's age decide which goods it has. */
export class PropStoreService extends CountedShop {
  constructor() {
    super(shopGroup.items, 7);
  }
  /**
   * Takes counts that arrive outside `load`. It sends the message for red dots but not
   * `SHOP_GET_MSG`.
   */
  getMsgCall({ propStoreMsg }: Replies[1000241]): void {
    this.takeState({ bought: propStoreMsg });
    Message.send(MsgCMD.RUSH_PROP_RED);
  }
  goods(): Commodity[] {
    const lv = getInstance('UserDataModel').userLv;
    const day = serverDay();
    // Both bounds are inclusive: a row with `openLv` 30 and `day` 3 appears at level 30 on day 3.
    // `buy` looks goods up here too, so a row that is filtered out can't be bought either.
    return Table.getAll('propStoreConfig').filter((row) => row.isShow && row.openLv <= lv && row.day <= day);
  }
}
register('PropStoreService', PropStoreService);

export class LimitShopArenaService extends LimitShop {
  /**
   * Set only after the base constructors have run, so these must not call `goods`, which reads it.
   */
  protected readonly words = { prefix: T.LIMITSHOPTIP1, unit: T.CI };

  constructor() {
    super(1);
  }
  protected rows(): readonly LimitedCommodity[] {
    return Table.getAll('limitStoreArenaConfig');
  }
}
register('LimitShopArenaService', LimitShopArenaService);

export class LimitShopBabelService extends LimitShop {
  protected readonly words = { prefix: T.LIMITSHOPTIP2, unit: T.CENG };

  constructor() {
    super(2);
  }
  /**
   * `goods` locks a row while the progress is below its `conditionNum`: with 50 needed and 30
   * reached, the lock shows 30/50 and the unit.
   */
  protected rows(): readonly LimitedCommodity[] {
    return Table.getAll('limitStoreBabelConfig');
  }
}
register('LimitShopBabelService', LimitShopBabelService);
