export const events = [
  /** A shop's purchases have come or couldn't be loaded, or the player's progress may have unlocked goods. */
  'SHOP_GET_MSG',
  /** A purchase in the hub has succeeded. The event carries the commodity's id. */
  'SHOP_BUY_SUCCESS',
  /** A shop's stock was dealt anew. */
  'SERVERBOSSSTORE_REFRESH',
  /** A shop has a free refresh again. */
  'SERVERBOSSSTORE_RECOVERY',
  /** The red dots of the shops may have changed. */
  'RUSH_PROP_RED',

  /** Another limited gift is chosen, with its id. */
  'LIMITGIFT_SELECT',
  'LIMIT_GIFT_BUY',

  /** The server has told the player's hero skins, on which the skin sale depends. */
  'LIMIT_SALE_GETMSG',
  /** A skin was bought. */
  'LIMIT_SALE_SELECT',
  /** A skin's free award was claimed. The event carries the offer's id. */
  'LIMITSALEFREEAWARD',

  /** The counts of the limited store have changed. */
  'LIMITSTORE_RSH',

  'MYSTERYSTORE_MSG',
  'MYSTERYSTORE_BUY',
  'MYSTERYSTORE_REFRESH',
  /** The merchant's automatic buying was switched on from its settings. */
  'MYSTERYSTORE_AUTO',
  /** All goods for copper were ticked or unticked. */
  'MYSTERY_STORE_TBAUTO',

  'PRIVILESTORE_MSG',
  /** The counts of the privilege store have changed. */
  'PRIVILESTORE_RSH',
  /** A privilege has run out, with its type. */
  'PRIVILESTORE_OVERTIME',

  'RACECUSTOMIZE_UPDATA',
  /** A hero was picked for the customisation, with his id. */
  'RACECUSTOMIZE_CLANGE',

  'MILLIONINGOTSGETMSG',
  /** A milestone of the million ingots was claimed, with its day. */
  'MILLIONINGOTSSUCCESS',
  'NEWSERVER_MSG',
  'POWER_GIFT_GETMSG',
  'POWER_GIFT_BUYSUCCESS',
  /** The packs of the super discount have changed. */
  'VALUE_GIFT',
];

declare module '../../core/Message.ts' {
  interface EventData {
    SHOP_BUY_SUCCESS: number | undefined;
    LIMITGIFT_SELECT: number;
    LIMITSALEFREEAWARD: number;
    PRIVILESTORE_OVERTIME: number;
    RACECUSTOMIZE_CLANGE: number;
    MILLIONINGOTSSUCCESS: number;
  }
}
