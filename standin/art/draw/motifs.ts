/**
 * What stands on items, skills and buttons. A motif is the name of an icon and its surface, "peach:peach", and where it
 * has two surfaces also the second one with the side on which that begins: "katana:steel:wood:bl".
 * Shapes: game-icons.net (Lorc, Delapouite and contributors), CC BY 3.0.
 */
export type Motif = string;

/** Light, middle and deep tone of each surface. */
export const SURFACE = {
  steel: ['#ffffff', '#b9c9d8', '#6c829a'],
  gold: ['#fff7cf', '#f4bf50', '#b56a24'],
  jade: ['#e6ffee', '#62c79d', '#23786a'],
  red: ['#ffc0a6', '#e5553f', '#96273a'],
  wood: ['#f1cb98', '#b5733f', '#70402a'],
  paper: ['#fffdf4', '#f3e3bf', '#cda877'],
  blue: ['#dff8ff', '#56b2de', '#28649c'],
  violet: ['#f6e6ff', '#b07ae4', '#62409f'],
  leaf: ['#ecf9b0', '#86c252', '#3f7a35'],
  pink: ['#fff0f2', '#f59ab4', '#bd4c74'],
  dusk: ['#b9b3d8', '#6d668e', '#3d3560'],
  fire: ['#fff6ae', '#f9a13a', '#d8402f'],
  peach: ['#fff0d2', '#fba982', '#d6574e'],
} as const;

/**
 * Splits on runs of blanks and line breaks, so the lists below can be wrapped and indented freely.
 * The trim matters: without it the line break after the opening backtick would give an empty first
 * motif. Nothing checks the entries, since Motif is a plain string; a misspelt icon or surface
 * compiles and has to be caught by whoever adds it.
 */
const list = (text: string): readonly Motif[] => text.trim().split(/\s+/);

/**
 * Colons alone separate the parts, so hyphens and digits belong to the icon's name, as in
 * "snowflake-1:blue". The surfaces have to be keys of SURFACE. Entries with two surfaces need all
 * four parts: "chest:wood:gold:t" is a chest of wood with gold from side t, and the sides in use
 * are t, b, tl and bl. A new motif in the middle shifts the index of those after it, while one at
 * the end leaves them as they are.
 */
export const ITEMS = list(`
  round-potion:blue peach:peach katana:steel:wood:bl token:gold tied-scroll:paper emerald:jade
  dragon-shield:red:gold:t lotus:pink two-coins:gold book-cover:blue covered-jar:jade feather:steel swap-bag:red
  crystal-growth:violet crown:gold leather-boot:wood ginkgo-leaf:gold chest:wood:gold:t yin-yang:steel
  dumpling-bao:paper ring:jade bow-arrow:wood rune-stone:dusk flame:fire painted-pottery:blue diamond-ring:gold
  battle-axe:steel:wood:bl three-leaves:leaf key:gold saphir:blue asian-lantern:red bracers:steel
  potion-ball:violet metal-bar:steel double-fish:red scroll-unfurled:paper flat-hammer:steel:wood:bl moon:gold
  cape:violet tangerine:fire sea-dragon:jade topaz:fire broadsword:steel:gold:tl teapot:wood butterfly:violet
  ticket:gold turtle-shell:jade standing-potion:pink chest-armor:gold bamboo:leaf hourglass:wood
  cut-diamond:blue porcelain-vase:blue plum:violet gong:gold crystal-cluster:pink belt:wood stone-tablet:dusk
  round-shield:wood dango:pink water-drop:blue mushroom:red:paper:b trident:gold gem-pendant:jade
  secret-book:red sprout:leaf present:red flute:jade shuriken:steel pear:leaf amethyst:violet lamellar:red
  polar-star:gold jug:wood dragon-orb:jade herbs-bundle:leaf fire-ring:fire crystal-ball:violet medal:gold
  rolled-cloth:pink knapsack:wood floating-crystal:blue snowflake-1:blue paint-brush:wood rupee:red
  jeweled-chalice:gold feathered-wing:steel anvil:dusk magic-potion:leaf locked-chest:gold pagoda:red
  thunderball:gold wax-seal:red dragon-head:jade ore:gold gauntlet:steel treasure-map:paper bonsai-tree:leaf
  spiked-dragon-head:red incense:violet
`);

/**
 * These motifs all have a single surface. An icon may also stand in another list, with the same
 * surface, as "lotus:pink" does in all three, or with a different one: the moon is violet here and
 * gold among the items. The whole string is therefore what identifies a motif, not the icon's
 * name, and a string alone does not tell which list it came from.
 */
export const SKILLS = list(`
  sword-slice:steel burning-meteor:fire whirlwind:jade lightning-storm:gold big-wave:blue crossed-slashes:red
  magic-palm:gold dragon-breath:fire snowflake-1:blue sword-array:steel healing:leaf shield-bounces:blue
  thunder-blade:gold fire-ring:fire lotus:pink claw-slashes:red arrow-cluster:steel tornado:blue
  sun-radiations:gold spiral-thrust:violet angel-wings:gold poison-cloud:leaf stomp-tornado:wood moon:violet
  third-eye:gold heavy-rain:blue wolf-howl:dusk sword-spin:steel heart-wings:pink rock:wood flaming-trident:fire
  ice-spear:blue bright-explosion:fire tiger-head:gold holy-symbol:gold sonic-boom:violet vine-whip:leaf
  winged-sword:steel magic-swirl:jade falling-star:gold
`);

/** Signs of menus and events. */
export const MARKS = list(`
  return-arrow:gold crested-helmet:steel padlock:gold trophy-cup:gold present:red calendar:paper envelope:paper
  backpack:wood chat-bubble:blue crossed-swords:steel castle:steel pagoda:red visored-helm:steel
  scroll-unfurled:paper vertical-banner:red crown:gold mountains:jade ringing-bell:gold round-star:gold
  hourglass:wood price-tag:red two-coins:gold hearts:red sword-brandish:fire checked-shield:blue wingfoot:leaf
  lotus:pink summits:jade pointy-sword:steel locked-fortress:steel gift-of-knowledge:violet fishing-pole:wood
  medal:gold ticket:violet book-cover:blue horse-head:wood dragon-head:jade yin-yang:steel sunrise:fire
  party-popper:violet shop:red anvil:dusk three-friends:gold treasure-map:paper flying-flag:blue
  tied-scroll:paper fire:fire water-drop:blue sprout:leaf thunderball:gold knapsack:wood chest:wood
`);
