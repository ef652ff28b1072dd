/** The ids of all activities that the server announces. */

export const TREASURE = 101;
export const TREASURE_SHOP = 102;
export const RACE = 111;
export const RACE_GIFTS = 112;
export const LOGIN_AWARDS = 121;
export const TASKS = 122;
export const WEEK_DOUBLE = 123;
export const CUSTOM_RECRUIT = 131;

export const SEVEN_DAYS = 181;
export const TRAVELS = 182;
export const GROWTH_PATH = 183;

export const CAMP_GIFTS = 201;
export const LIMIT_STORE = 202;
export const SKIN_SALE = 203;
export const SUPER_DISCOUNT = 204;
/** Beside the war-soul summon; it has no icon. */
export const SOUL_STORE = 205;

export const CUMULATIVE = 211;
export const DAY_CUMULATIVE = 212;
export const SPENDING = 213;
export const SEVEN_TREASURES = 214;
export const DAY_GIFTS = 215;
export const FOSTER_GIFTS = 216;

/** The trial of a new hero. */
export const NEW_HERO = 271;

// Battles
export const BOSS_CHALLENGE = 291;
export const HERO_MEMORY = 321;
export const HERO_TRIAL = 322;
export const STAR_BOSS = 323;

// Offers
/** A sub-tab is found by its type, so this one's id has to be the same number. */
export const SEVEN_FUND = 19;
export const SINGLE_RECHARGE = 401;
export const WEEK_CARD = 402;
export const HERO_PASS = 403;
export const DIRECT_GIFTS = 404;
export const LIFETIME_PACKS = 405;
export const WISH_GIFTS = 406;
export const EXCHANGE_STORE = 407;
export const DREAM_BOND_SHOP = 408;
export const GOLD_TREE = 409;
export const LEVEL_SPRINT = 410;
export const HERO_GAIN_ONE = 411;
export const HERO_GAIN_TWO = 412;
export const OFFERING_COUNT = 413;
export const REACH_AWARDS = 414;
export const DISCOUNT_CART = 415;
export const TREASURE_STORE = 416;
export const MERGE_SIGN_IN = 417;
export const SKY_LANTERNS = 418;
export const NEW_SEVEN_FUND = 419;
/** Shown in the pop-up of the other lifetime packs; it has no icon. */
export const HIGH_LIFETIME_PACKS = 420;
/** Events in the manner of the offering count: awards for so many dispatches or quick idles. */
export const DISPATCH_COUNT = 421;
export const QUICK_IDLE_COUNT = 422;

// Draws
export const JIGSAW = 441;
export const CARD_FLOP = 442;
/** Behind a button of the card flop; it has no icon. */
export const CARD_GIFT = 443;
export const CAPSULE = 444;
export const PRAISE_DRAW = 445;
export const LUCKY_WHEEL = 446;
export const WISH_HERO = 447;
export const WISHING_LANTERN = 448;

// Festival
export const FESTIVAL = 461;
export const DICE_BOARD = 462;
export const BEACON_CITIES = 463;
export const RECIPES = 464;
export const CLAW_MACHINE = 465;

// Events with battles
export const DRAFT_RELAY = 481;
export const WAVES = 482;
