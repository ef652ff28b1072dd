/** What each path shows. The first line that fits decides; the pattern is tested on the path without ".png". */
import type { PictureHint } from './choose.ts';
import type { Kind } from './kinds.ts';
import { numeral } from './titles.ts';

/**
 * A plain hint serves pictures that always look the same. The function form gets the numbers found
 * for the picture and suits a series, where one line covers many files. Functions here read the
 * first or second number and give it a default, because the list may be shorter than they expect.
 */
type Details = PictureHint | ((numbers: readonly number[]) => PictureHint);
/**
 * Without details the kind's defaults and the picture's name decide everything. Patterns carry no
 * `g` flag and should not get one: such an expression remembers where it stopped, so testing it on
 * one path would spoil the test on the next. Since only ".png" is cut off, `$` means the end of a
 * PNG's name, while a JPEG has to be matched with its ending.
 */
export type Line = readonly [path: RegExp, kind: Kind, details?: Details];

/**
 * Replaces the 158 by 54 of a button. It works only with kinds that are drawn for the size asked;
 * a fixed kind would ignore it. Lines that need a word as well spread it into their own hint.
 */
const small = { width: 127, height: 46 };
/**
 * As high as `small`, but with equal sides, for the button that chooses a number.
 */
const square = { width: 46, height: 46 };
/**
 * Sets the word and nothing else, so the kind's own size stands. A line that wants both writes the
 * whole hint out.
 */
const word = (text: string): PictureHint => ({ word: text });
/**
 * The text must be one that the chosen kind understands: `battleControl` wants `x2` or `skip`,
 * `currency` wants `voucher`, and most others want a motif with an optional colour after the
 * colon.
 */
const sign = (motif: string): PictureHint => ({ sign: motif });
/** The picture's own number chooses from a list that begins at 0. */
const signs =
  (...motifs: readonly string[]): Details =>
  ([number = 0]) => ({ sign: motifs[number % motifs.length]! });
/**
 * The remainder keeps the place inside the list, so a number past the end starts again at the
 * front. With the five texts of `trial_diff_`, 3 gives 噩梦, 4 gives 地狱 and 5 is back at the first.
 * A picture without a number takes the first text too, so the order of the texts must follow the
 * files' numbers.
 */
const words =
  (...texts: readonly string[]): Details =>
  ([number = 0]) => ({ word: texts[number % texts.length]! });

/** Fits where one of the words stands in the path. */
const oneOf = (words: string): RegExp => new RegExp(words.trim().split(/\s+/).join('|'));

/**
 * Order and anchors both matter. Without its `$`, `FightImg1` would also catch `FightImg11` and
 * turn the disc into a rim. `fightBarHd1` stands before `fightBarHd`, which would otherwise make
 * the blue bar white. The font folders go from narrow to wide: four names are whole words, then
 * everything else in `Fight/fnt/` is a digit 50 high, and the remaining `fnt/` folders keep the
 * default height of 20. The bars ask for 74 by 8, which lies inside the 82 by 14 of their ground.
 */
const BATTLE: readonly Line[] = [
  [/FightX1/, 'battleControl', sign('x1')],
  [/FightX2/, 'battleControl', sign('x2')],
  [/FightX4/, 'battleControl', sign('x4')],
  [/FightReturn|img_jumpBtn/, 'battleControl', sign('skip')],
  [/FightImg10$/, 'battleControl', sign('auto')],
  [/FightImg13$/, 'battleControl', sign('manual')],
  [/FightImg32$/, 'battleControl', sign('leave')],
  [/FightImg29$/, 'battleControl', sign('state')],
  [/FightImg30$/, 'battleControl', sign('rules')],
  [/FightImg6$/, 'ownRim'],
  [/FightImg1$/, 'enemyRim'],
  [/FightImg11$/, 'disc'],
  [/FightImg21$/, 'cover'],
  [/fightMask|touying|AsgardIndiana_img37/, 'shadow'],
  [/fnt\/sb$/, 'whiteLettering', { word: '闪避', width: 72, height: 36 }],
  [/fnt\/my$/, 'lettering', { word: '免疫', width: 72, height: 36 }],
  [/fnt\/dd$/, 'whiteLettering', { word: '格挡', width: 72, height: 36 }],
  [/fnt\/dk$/, 'lettering', { word: '抵抗', width: 72, height: 36 }],
  [/Fight\/fnt\//, 'digit', { height: 50 }],
  [/fnt\//, 'digit'],
  [/fightBarBg|Hp_DB/, 'barGround', { width: 82, height: 14 }],
  [/fightBar3/, 'greenBar', { width: 74, height: 8 }],
  [/fightBar4/, 'redBar', { width: 74, height: 8 }],
  [/actingRing/, 'actingRing'],
  [/fightBar2/, 'goldBar', { width: 74, height: 8 }],
  [/fightBarHd1/, 'blueBar', { width: 74, height: 8 }],
  [/fightBarHd/, 'whiteBar', { width: 74, height: 8 }],
  [/Boss_red/, 'redBar'],
  [/Boss_white/, 'goldBar'],
  [/Boss_Licon|Fight_Licon|img_class(es)?_/, 'classSeal'],
  [/Arena\/img_arena_23|wz_1$/, 'seal', word('胜')],
  [/Arena\/img_arena_22|wz_2$/, 'greySeal', word('败')],
  [/wz_22|_vs$/i, 'blueSeal', word('战')],
  [/img_arena_16/, 'downArrow'],
  [/img_arena_18/, 'upArrow'],
];

/** Names of the modes by the numbers of their entries. */
const MODES =
  '- 秘境探险 每日副本 修罗战场 跨服首领 炼狱试炼 通关试炼 群英历练 仙宫寻宝 阵营试炼 姻缘副本 紫微神殿'.split(' ');

/** Pictures of offers and events. */
const POSTERS = oneOf(String.raw`
  Poster haibao _gift_img MaterialGift CumulativeRecharge Gift_BG GradeSprintImg2 ActivityLogAwardImg
  ActivityContinuous retrieve_img1 img_sac_num img_gain_ img_act_task activ_rank_5 reach_bg ActivityDW/dw
  img_jjc_12 img_trea_6 ExclusiveArtifact_[56] HeroMemory_2[34] HeroesTried_bg\. htrials HeroMemorySmall
  ServerBoss2 RecruitTypeBg Totem17 activity(switching)?/.*\.jpg
`);
/** Pages that show one hero, mount or treasure. */
const HERO_GROUNDS = oneOf(String.raw`
  hero_star_bg dengxian_bg dengxianimage RecruitPosImg Mount(Blood)?Bg
  mount_bg ZhengBaImg[12]\.jpg Totem(19|63)$ QLLY_img_\d+_6
`);

/**
 * Narrow lines stand above wide ones: `craneWing` before `crane`, and `ShuraBattlefield/001`
 * before `ShuraBattlefield/01`, because the second pattern fits both and would grey every
 * building. `image/Secret/secretBg` is a battleground; other `Secret/secretBg` paths get past that
 * line and become a map. Pagodas 1, 2 and 3 turn into signs 5, 13 and 21, eight apart, which
 * `buildingNumber` then reads as the building. `secret_trial1` takes the entry after the dash in
 * `MODES`. From the activity folders `POSTERS` takes only JPEGs, so PNGs can still become icons in
 * `CONTROLS`.
 */
const GROUNDS: readonly Line[] = [
  [/secret_trial\d/, 'poster', ([number = 1]) => ({ word: MODES[number] ?? '' })],
  [
    /FightBg|fightMap|Ad_changeBg|Ad_enterBg|Adventure1\/adbg0|img_dmbl_bg|secretImg1\.jpg|image\/Secret\/secretBg/,
    'battleGround',
  ],
  [/logoImg_BTMEROL/, 'prospect', { width: 1920, height: 1440 }],
  [/HtmlRes\/loadBg|NewUser/, 'prospect'],
  [/logoImg[12]/, 'wordMark'],
  [/logoImg3/, 'whiteLettering', { word: '适度游戏益脑 沉迷游戏伤身', width: 420, height: 34 }],
  [/idlemap\d+_1/, 'idleBushes'],
  [/idlemap\d+_2/, 'idleRoad'],
  [/idlemap\d+_3/, 'idleTrees'],
  [/idlemap\d+_4/, 'idleHills'],
  [/idlemap\d+_5/, 'idlePeaks'],
  [/idlemap\d+_6/, 'idleSky'],
  [/city_map_bg|defense_map|Secret\/secretBg|img_battle_2\.jpg/, 'realmMap'],
  [/MainCity.*bg/i, 'cityGround'],
  [/MainCityNew\/west/, 'cityWest'],
  [/MainCityNew\/east/, 'cityEast'],
  [/MainCityNew\/sky/, 'citySky'],
  [/MainCityNew\/farPeaks/, 'cityFarPeaks'],
  [/MainCityNew\/nearPeaks/, 'cityNearPeaks'],
  [/MainCityNew\/cloud/, 'cityCloud'],
  [/MainCityNew\/craneWing/, 'craneWing'],
  [/MainCityNew\/crane/, 'crane'],
  [/MainCityNew\/petal/, 'petal'],
  [/MainCityNew\/smoke/, 'smoke'],
  [/MainCityNew\/fireLight/, 'fireLight'],
  [/MainCityNew\/glint/, 'glint'],
  [/MainCityNew\/twig/, 'blossomTwig'],
  [/img_guang/, 'buildingLight'],
  [/MainCityNew\/img_grey_city/, 'greyBuilding'],
  [/MainCityNew\/img_city|defense_city|secretCity|HuangChengZbs\/city/, 'building'],
  [/Tower\/pagoda\d/, 'building', ([number = 1]) => ({ sign: `${5 + 8 * (number - 1)}` })],
  [/Tower\/storey\d/, 'towerStorey'],
  [/ShuraBattlefield\/00\d/, 'building'],
  [/ShuraBattlefield\/0\d/, 'greyBuilding'],
  [/Ad_door/, 'idleGate'],
  [POSTERS, 'poster'],
  [/lxptImg/, 'banner', { width: 160, height: 160 }],
  [/RecruitMount5\.jpg/, 'altarGround', { sign: 'terrace' }],
  [/RecruitShengWu0\.jpg/, 'altarGround', { sign: 'furnace' }],
  [/RecruitFaBao1\.jpg/, 'altarGround', { sign: 'shrine' }],
  [/RecruitZiNv0\.jpg/, 'altarGround', { sign: 'pond' }],
  [/RecruitMount\/.*\.jpg|ApplianceRecruit\/bg/, 'altarGround'],
  [HERO_GROUNDS, 'heroGround'],
  [/Ad_changFloor|dengxian_4$/, 'heroStand'],
];

/**
 * `HeroHead` with `circle` after it must come before plain `HeroHead`, and the card back before
 * the cards. Among the places, `noUp_2` is open while any other `noUp` is closed, and `O_state2`
 * is lit while any other `O_state` is open, so swapping either pair would hide the special case.
 * For `img_wd_5_` the first number is the 5 itself, which is why the second one is read: 0 or none
 * shows person 1, anything else person 7.
 */
const PEOPLE: readonly Line[] = [
  [/HeroHead.*circle/i, 'roundHead'],
  [/HeroHead|_head\d/i, 'heroHead'],
  [/img_card_6$/, 'cardBack'],
  [/HeroCard|TalismanCard|GuildDogz|lucky.*card\d/i, 'heroCard'],
  [/image\/HeroSkin/, 'skinCard'],
  [/halfimage|HeroBigImg|image\/zwsd\//, 'halfFigure'],
  [/\/mount\//, 'mount'],
  // The lead in his first fashion, by sex.
  [/img_wd_5_/, 'largeFigure', ([, sex]) => ({ person: sex ? 7 : 1 })],
  [/BigAction|lihui/, 'largeFigure'],
  [/img_jybg|img_arena_11$/, 'silhouette'],
  [/skillbuff/, 'help'],
  [/Totem\/Effect/, 'tileGlow'],
  [/SkillEffect|TalismanEffect|_atk_/, 'blow'],
  [/HeroAction/, 'figure'],
  [/frame\/|frameimage|Guild\/frame|secretImg18$|AsgardIndiana_img5/, 'avatarFrame'],
  [/MainCityEvent\/img_5/, 'disc'],
  [/Emoji/i, 'chatFace'],
  [/noUp_2$/, 'openPlace'],
  [/noUp/, 'closedPlace'],
  [/dmbl_light|O_state2/, 'litPlace'],
  [/O_state/, 'openPlace'],
];

/**
 * Chosen by the second number of `smallIcon`, so `smallIcon1_4` is `exp`. Places 0 and 1 are both
 * `ingot`. A number past 5 finds nothing here; the line then gives an empty hint, and the
 * `currency` kind goes by the number in the file's name.
 */
const CURRENCIES = ['ingot', 'ingot', 'copper', 'voucher', 'exp', 'soul'];
/**
 * The number of a `DayCopyBtn` is the place in this list, counted from 0, so button 2 shows the
 * helm. Nothing wraps round here: six entries serve the numbers 0 to 5, and a further button needs
 * an entry of its own.
 */
const HALLS = [
  'two-coins:gold',
  'potion-ball:violet',
  'visored-helm:steel',
  'fire-ring:fire',
  'dragon-orb:jade',
  'horse-head:wood',
];

/** Features that are announced to players, by the number in the name of their icon. */
const FEATURES: Record<number, string> = {
  2: 'crossed-swords:steel',
  3: 'potion-ball:violet',
  4: 'pagoda:red',
  5: 'hourglass:wood',
  6: 'treasure-map:paper',
  7: 'mountains:jade',
  13: 'hearts:red',
  18: 'anvil:steel',
  22: 'scroll-unfurled:paper',
  23: 'horse-head:wood',
  24: 'three-friends:gold',
  25: 'two-coins:gold',
  27: 'lotus:pink',
  32: 'chat-bubble:blue',
  35: 'trophy-cup:gold',
  37: 'fire-ring:fire',
  38: 'jeweled-chalice:gold',
  53: 'throne-king:gold',
  65: 'open-book:paper',
  69: 'present:red',
  72: 'upgrade:gold',
  76: 'gears:steel',
  79: 'polar-star:gold',
  288: 'fairy:pink',
};

/**
 * Open chests come before closed ones, because `ad_box1` and `ldltbox_3_1` would fit the wider
 * chest pattern as well. In the same way `skill_icon_mask` has to become a locked slot before the
 * general skill line sees it. Features without an entry in `FEATURES` get a gold star, so a new
 * icon shows something before its sign is chosen. Items and skills name no sign here; their motif
 * comes from the file's name, which keeps thousands of icons out of this table.
 */
const THINGS: readonly Line[] = [
  [/SystemOpen\/open_/, 'activityIcon', ([number = 0]) => ({ sign: FEATURES[number] ?? 'round-star:gold' })],
  [/smallIcon(\d+)_(\d+)/, 'currency', ([, number = 0]) => (CURRENCIES[number] ? { sign: CURRENCIES[number] } : {})],
  [/djq_img1/, 'currency', sign('voucher')],
  [/AntiHeavenWarSoul_1$|ApplianceRecruit\/img1/, 'currency', sign('soul')],
  [/taskImg(5|11)$/, 'currency', sign('round-star:fire')],
  [/attIcon\/|attIcon$/, 'attribute'],
  [/qiu\d|War(Soul|soul)_q_\d|ApplianceRecruit\/\d|img_wd_stage_1|wudaoiconbig.*_1$/i, 'orb'],
  [/img_wd_stage_0|wudaoiconbig.*_0$/, 'greyDisc'],
  [/touzi\d/, 'die'],
  [/taskImg8|ldltbox_\d+_1|ad_box1$/i, 'openChest'],
  [
    /ad_?box|ldltbox|taskImg7|Battlefield_img2[123]$|HeroMemory\/HeroMemory_1$|Recruit(FaBao9|Mount7|ShengWu7|ZiNv6)|battlefield_img7$|zwsdImg13|secreMaxAward/i,
    'chest',
  ],
  [/zhaohuanlibao|zhilianlibao|RecruitFaBao7|img_trea_12|ThronePeak\/img_tp_2$/, 'activityIcon', sign('present:red')],
  [/RecruitMount1$/, 'sign', sign('horse-head:wood')],
  [/RecruitFaBao2/, 'sign', sign('fire-ring:fire')],
  [/RecruitShengWu1/, 'sign', sign('jeweled-chalice:gold')],
  [/RecruitZiNv2/, 'chatFace'],
  [/RecruitNiTian2/, 'sign', sign('spiked-dragon-head:red')],
  [/ApplianceRecruit\/img4/, 'sign', sign('gears:steel')],
  [/Recruit(FaBao6|ShengWu2|ZiNv5)/, 'seal', word('必得')],
  [/AntiHeavenWarSoul_3/, 'sign', sign('dragon-head:violet')],
  [/marriage_img4/, 'sign', sign('wax-seal:red')],
  [
    /PropIcon|TalismanIcon|appliance\/|soulRecruit|CheckpointAward|DiJinQuan\/|FourFood\/|gaiLvIcon|prop_default/,
    'item',
  ],
  [/DayCopyBtn/, 'activityIcon', ([number = 0]) => ({ sign: HALLS[number]! })],
  [/img_lead4$|skill_icon_mask/, 'lockedSkill'],
  [/skill(Icon|_icon|\d)|DS_skill/i, 'skill'],
];

/**
 * Many pairs depend on order. `img_rank_1` to `img_rank_3` are medals and other ranks get a
 * ribbon; `equip_unlock` is an open lock, though `unlock` alone gives a shut one. Stars ending in
 * `_0` are empty and must be caught before the general star line. `adAnImg6` and `adAnImg7` come
 * before `adAnImg` with any digit. The `DayCopy1` seals count from 11: 13 is two places on and
 * gives 仙, and 16 is five places on, which wraps round to 凡.
 */
const SIGNS: readonly Line[] = [
  [/^PublicSource\/rays$/, 'rays'],
  [/^PublicSource\/spark$/, 'spark'],
  [/img_redDot/, 'redDot'],
  [/img_rank_[123]$/, 'medal'],
  [/img_rank_/, 'rankRibbon'],
  [/equip_unlock/, 'openLock'],
  [/suo$|unlock|_lock(ing)?$|ExclusiveArtifact_3|talismanImg11/i, 'lock'],
  [/herostarts\d/, 'starRow'],
  [/(big_star|small_star|img_star|dujie\d+|img_point)_0$|img_wd_14|Equip_d_2/, 'emptyStar'],
  [/(big|small)_star_2/, 'redStar'],
  [/(big|small)_star_3/, 'violetStar'],
  [
    /HeroStar\/|big_star|small_star|img_star|dujie|img_point|img_wd_15|Equip_d_3|Totem46|Battlefield_img(0|2|11)$/,
    'star',
  ],
  [/img_quality_00|head_bg|img_prop|img_artifact_7|public_mask/, 'emptyCell'],
  [/big_add|_add$/, 'plusCell'],
  [/img_wenHao|ZhengBaImg17|ldlt_21|public_xwyd|RecommendBattle\/img_4/, 'questionCell'],
  [/img_race_\d|img_race_icon/, 'raceSeal'],
  [/MainCityEvent\/img_3$/, 'newMark'],
  [/MainCityEvent\/img_4$|public_wenHao|img_tip_btn/, 'seenMark'],
  [/receiveed|onlineRewards1|nsf[46]$/, 'stamp', word('已领取')],
  [/sellout/, 'stamp', word('已售罄')],
  [/Sign\/sign1|SevenD_img4/, 'stamp', word('已签到')],
  [/SevenD_img2/, 'stamp', word('可补签')],
  [/DunJiaImg17|HeroMemory_29|img_trial_15/, 'stamp', word('已通关')],
  [/img_skin_2$/, 'stamp', word('未激活')],
  [/img_skin_4$/, 'stamp', word('已穿戴')],
  [/InvitationFriendImg9/, 'stamp', word('已达成')],
  [/InvitationFriendImg6/, 'stamp', word('未达成')],
  [/public_dress/, 'greenSeal', word('穿')],
  [/yishangzhen|img_public_enable/, 'greenSeal', word('阵')],
  [/defense_zs/, 'blueSeal', word('驻')],
  [/img_support1$/, 'blueSeal', word('援')],
  [/img_trial_3$/, 'seal', word('战')],
  [/DunJiaImg12/, 'greySeal', word('亡')],
  [/TeamArena_11/, 'greySeal', word('无')],
  [/adAnImg6/, 'seal', word('误')],
  [/dengxian_(18|25)/, 'seal', word('仙')],
  [/dengxian_(26|27)/, 'blueSeal', word('半')],
  [/HeroMemory_nz/, 'seal', word('章')],
  [/secretImg23/, 'seal', word('本')],
  [/PublicSelect\d/, 'blueSeal', words('0', '1', '2', '3')],
  [/biaoShi\d/, 'seal', words('', '季', '冠', '亚')],
  [/img_tips\d/, 'blueSeal', words('', '技', '被', '普', '觉', '天')],
  [/DayCopy1\d$/, 'seal', ([number = 11]) => ({ word: '凡灵仙神魇'[(number - 11) % 5]! })],
  [/EquipImg9$/, 'tickedBox'],
  [/EquipImg[78]$/, 'checkBox'],
  [/adAnImg7|gou$|img_select_icon/, 'tick'],
  [/arena_10$|secretImg28/, 'plusSign'],
  [/secretImg29/, 'greySign', sign('hospital-cross:steel')],
  [/SelectServer0|SelectServer\/0/, 'greenSignal'],
  [/SelectServer1/, 'redSignal'],
  [/SelectServer2|LimitGift2$/, 'greySignal'],
  [/LimitGift1$/, 'goldSignal'],
  [/zan1$|OfficePost_3/, 'sign', sign('thumb-up:gold')],
  [/zan0$|OfficePost_4/, 'greySign', sign('thumb-up:gold')],
  [/img_mail_8/, 'sign', sign('envelope:gold')],
  [/img_mail_9/, 'greySign', sign('envelope:paper')],
  [/img_mail_10|mopupImg\d/, 'greySign', sign('tied-scroll:paper')],
  [/Defense\/qi\d/, 'sign', signs('flying-flag:gold', 'flying-flag:blue', 'flying-flag:red')],
  [/defense_(pt_)?img/, 'sign', sign('checked-shield:blue')],
  [/img_support3/, 'sign', sign('three-friends:gold')],
  [/img_supportHui3/, 'greySign', sign('three-friends:gold')],
  [/SkyLantern_img6/, 'greySign', sign('lantern')],
  [/SkyLantern_img1/, 'sign', sign('lantern')],
  [/public_setting/, 'sign', sign('cog:steel')],
  [/PublicSource6/, 'sign', sign('yin-yang:steel')],
  [/adAnImg\d/, 'sign', sign('tied-scroll:paper')],
  [/CourseView\/img_tp_27/, 'greySeal', word('负')],
  [/CourseView\/img_tp_26/, 'sign', sign('play-button:gold')],
];

/**
 * Runs from single buttons to whole families. Near the end, any path with `btn` in it becomes a
 * blue button, so a new button with its own look has to stand above that line. The small buttons
 * likewise name their colours first and leave blue for the rest; their pattern is spelt `pubilc`
 * as in the paths and must stay so. `soul_btn_1` puts everything on, while the other `soul_btn_`
 * pictures take it off. For tabs, a final 1 means open and 0 closed. Lines with a word letter it
 * on the button; the others leave it blank.
 */
const CONTROLS: readonly Line[] = [
  [/NavTopbar/, 'topBar'],
  [/activityShou|btn_2_1$/, 'foldToggle'],
  [/activityZhan|btn_2_0$/, 'unfoldToggle'],
  [/(_tab\d*|defense_btn|DS_btn|strategy_\d+_)_?1$/, 'openPanelTab'],
  [/(_tab\d*|defense_btn|DS_btn|strategy_\d+_)_?0$/, 'closedPanelTab'],
  [/MainCity\/(img_buttle|mian)/, 'activityIcon', sign('crossed-swords:steel')],
  [/btn_public_return/, 'backButton'],
  [/secretImg5$|dmbl_btn_icon/, 'roundButton', sign('treasure-map:paper')],
  [/secretImg6$/, 'roundButton', sign('checked-shield:blue')],
  [/secretImg17$/, 'roundButton', sign('flying-flag:red')],
  [/HeroUpLv\/img_rank/, 'roundButton', sign('podium:gold')],
  [/HeroUpLv\/img_skin/, 'roundButton', sign('cape:violet')],
  [/img_skin_7_0/, 'roundButton', sign('eyeball:blue')],
  [/img_skin_7_1/, 'roundButton', sign('sight-disabled:steel')],
  [/dmbl_talis/, 'roundButton', sign('fire-ring:fire')],
  [/HeroesTried_gl/, 'roundButton', sign('open-book:paper')],
  [/taskMianIcon/, 'roundButton', sign('tied-scroll:paper')],
  [/LG_TB|HeavenWarToken|Adventure\/icon$|XianJieMiZong_\d|cjsc$/, 'activityIcon'],
  [/formation\/race/, 'greyDisc'],
  [/trammelsBg/, 'disc'],
  [/secretImg15$|LimitGift8$|wz_9$|CourseView\/img_tp_8$/, 'openSubTab'],
  [/secretImg16$|LimitGift7$|wz_8$|CourseView\/img_tp_9$|purple_btn/, 'closedSubTab'],
  [/ctrialBtn_1$|img_mail_4$/, 'yellowButton', small],
  [/ctrialBtn_2$|img_mail_1$|MysteryStore7|white_btn/, 'closedTab'],
  [/tabBtn1|Comxz|MysteryStore6|WarMakes_btn1/i, 'openTab'],
  [/tabBtn2|Comwxz|WarMakes_btn2/i, 'closedTab'],
  [/tabbg_yellow|chat_4$/, 'goldTag', { width: 96, height: 30 }],
  [/btn_numChoose/, 'blueButton', square],
  [/Fashion_js/, 'yellowButton', word('解锁')],
  [/Fashion_cd/, 'yellowButton', word('穿戴')],
  [/img_qx17/, 'yellowButton', word('一键穿戴')],
  [/soul_btn_1/, 'blueButton', word('一键穿戴')],
  [/img_qx25|soul_btn_/, 'blueButton', word('一键卸下')],
  [/PackImg11/, 'greenButton', { ...small, word: '一键分解' }],
  [/PackImg13/, 'greenButton', { ...small, word: '一键回收' }],
  [/img_battle_26/, 'blueButton', word('我方')],
  [/img_battle_32/, 'redButton', word('敌方')],
  [/img_cai_0/, 'yellowButton', { ...small, word: '竞猜' }],
  [/img_cai_1/, 'greenButton', { ...small, word: '已竞猜' }],
  [/img_cai_2/, 'greyButton', { ...small, word: '竞猜' }],
  [/talismanImg16|ziNvImg4/, 'yellowButton', word('合成')],
  [/talismanImg/, 'blueButton', word('查看')],
  [/FirstCharge4|HeroMemory_13|img_card_14/, 'yellowButton'],
  [/btn_pubilc_smYellow/, 'yellowButton', small],
  [/btn_pubilc_smRed/, 'redButton', small],
  [/btn_pubilc_smGreen/, 'greenButton', small],
  [/btn_pubilc_smGrey/, 'greyButton', small],
  [/btn_pubilc_sm/, 'blueButton', small],
  [/btn.*yellow|btnUp/i, 'yellowButton'],
  [/btn.*red/i, 'redButton'],
  [/btn.*green/i, 'greenButton'],
  [/btn.*(gr[ea]y|hui|lock)/i, 'greyButton'],
  [/btn/i, 'blueButton'],
  [/sele?ct?$|selcet|SelecImg|AsgardIndiana_img33/i, 'selection'],
  [/img_public_arrow$/, 'scrollArrow'],
  [/arrow/i, 'arrow'],
  [/activity\/|activityswitching/, 'activityIcon'],
];

/**
 * These patterns are short and catch much, such as `mask` or `DB` at the end, so they come after
 * the groups that know their pictures by name. `EquipImg9` has already become a ticked box in
 * `SIGNS` before `EquipImg` with any number makes a dark plate here. Inside the group, `7_fund_3`
 * is the player's own row and must precede `7_fund_`, and `name_bottom` must precede `_bottom`.
 * Quality plates need no details, since the kind reads the quality from the number in the name.
 */
const FRAMES: readonly Line[] = [
  [/ad_black|black_mask|PublicSource2$|mask/i, 'cover'],
  [/EquipTipBg|b_quality|TotemQ|bigRisk_(5|15)$|ffbg/, 'qualityPlate'],
  [/panel_bg|GongXiBg|Battlefield_img28/, 'popupFrame'],
  [/title_bg|public_040/, 'titleRibbon'],
  [/img_mail_3$/, 'captionBand', { width: 624, height: 38 }],
  [/race_attBg|SevenD_db1|SelectService9|7_fund_3/, 'ownRowGround'],
  [/listBg|SevenD_db2|SelectService7|7_fund_|img_fund_|GradeSprintImg3|top2$|HeroesTried_bj/, 'rowGround'],
  [/img_mail_7/, 'listGround'],
  [/name_bottom|MainCityEvent\/img_1$|secretImg[78]$/, 'namePlate'],
  [/bubble|MainCityEvent\/img_6|secreMaxTip/, 'speechBubble'],
  [/tipBg/, 'toast'],
  [/img_click_cost/, 'closeStrip'],
  [/activ_rank_10|Featureforetell|vip_double/, 'discountFlag'],
  [/barImg|bar\d*$/i, 'goldBar'],
  [/bar_?bg/i, 'barGround'],
  [
    /_bottom|leadMX|HeroMemory_(7|nd)$|GradeSprintImg4|starBg|EquipImg\d+|zwsdFloor|dmbl_bg1|secretImg11|DB$|buZuBg/i,
    'darkPlate',
  ],
];

/**
 * Stands last because `title`, `_name` and a final `bg` occur in many paths that earlier groups
 * have settled; `title_bg`, for one, is already a ribbon in `FRAMES`. The grades run upwards from
 * 1: `zwsdQuality1` is 丁, 4 is 甲, and 5 begins again at 丁. Chapters and stages put the number into
 * words with `numeral`. The general lettering line gives no word, so that has to be found by other
 * means than this table.
 */
const LETTERING: readonly Line[] = [
  [/trial_diff_/, 'lettering', words('', '普通', '困难', '噩梦', '地狱')],
  [/heroSkill_type_/, 'lettering', words('技能', '普攻', '技能', '天赋', '觉醒')],
  [/HeroMemory_n\d/, 'lettering', ([number = 1]) => ({ word: `第${numeral(number)}章` })],
  [/WuDao\/img_icon_/, 'lettering', ([number = 1]) => ({ word: `${numeral(number)}重`, width: 90, height: 40 })],
  [/zwsdQuality/, 'lettering', ([number = 1]) => ({ word: '丁丙乙甲'[(number - 1) % 4]!, width: 50, height: 50 })],
  [/img_(support4|appliance_2)/, 'whiteLettering', { width: 94, height: 28, word: '上阵' }],
  [/title|_name|Word|logoImg|_tit\d|HeroMemory_16/i, 'lettering'],
  [/bg\d*$/i, 'listGround'],
];

/**
 * The first fit wins across all groups, so the order of the groups is as much a rule as the order
 * within them: names known exactly come early, loose word patterns late. Moving `FRAMES` above
 * `THINGS` would turn `skill_icon_mask` into a plain cover, and moving it above `BATTLE` would
 * make a dark plate of `Hp_DB`. When adding a line, check that no earlier pattern already fits its
 * path, and that it takes nothing from the lines below.
 */
export const LINES: readonly Line[] = [
  ...BATTLE,
  ...GROUNDS,
  ...PEOPLE,
  ...THINGS,
  ...SIGNS,
  ...CONTROLS,
  ...FRAMES,
  ...LETTERING,
];
