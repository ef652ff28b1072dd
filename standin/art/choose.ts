/** From the path of a picture to its kind. The first line that fits decides. */
import { chance } from './draw/paint.ts';
import { type Drawing, KINDS, type Kind } from './kinds.ts';

/** What layouts and design tables know of a picture whose name says nothing. */
export interface PictureHint {
  kind?: Kind;
  width?: number;
  height?: number;
  /** 1 green to 7 rainbow. */
  quality?: number;
  stars?: number;
  /** The word that is written in the picture. */
  word?: string;
  /** The icon in the picture, with its surface: "present:red". */
  sign?: string;
}
type Line = readonly [path: RegExp, kind: Kind, details?: PictureHint | undefined];

const small = { width: 127, height: 46 };

const LINES: readonly Line[] = [
  [/img_redDot/, 'redDot'],
  [/Arena\/img_arena_23|wz_1$|_win/, 'seal', { word: '胜' }],
  [/Arena\/img_arena_22|wz_2$/, 'greySeal', { word: '败' }],
  [/wz_22|_vs$/i, 'blueSeal', { word: '战' }],
  [/img_arena_16/, 'downArrow'],
  [/img_arena_18/, 'upArrow'],
  [/receiveed|onlineRewards1|sellout|DunJiaImg17/, 'stamp'],
  [/noUp_2|noUp$|dmbl_light/, 'openPlace'],
  [/noUp_1/, 'closedPlace'],
  [/FightX1/, 'battleControl', { sign: 'x1' }],
  [/FightX2/, 'battleControl', { sign: 'x2' }],
  [/FightX4/, 'battleControl', { sign: 'x4' }],
  [/FightReturn|jumpBtn/, 'battleControl', { sign: 'skip' }],
  [/FightImg10$/, 'battleControl', { sign: 'auto' }],
  [/FightImg13$/, 'battleControl', { sign: 'manual' }],
  [/FightImg32$/, 'battleControl', { sign: 'leave' }],
  [/FightImg29$/, 'battleControl', { sign: 'state' }],
  [/FightImg30$/, 'battleControl', { sign: 'rules' }],
  [/fightMask|touying/, 'shadow'],
  [/mask_grey|ad_black|black_mask|img_public_mask|mask\d*$/i, 'cover'],
  [/smallIcon|gaiLvIcon|currency/, 'currency'],
  [/attIcon\/img_icon_hp/, 'attribute', { sign: 'hp' }],
  [/attIcon\/img_icon_def/, 'attribute', { sign: 'def' }],
  [/attIcon\/img_icon_sp/, 'attribute', { sign: 'sp' }],
  [/attIcon\//, 'attribute', { sign: 'atk' }],
  [/img_rank_[123]$/, 'medal'],
  [/img_rank_|rank$/, 'rankRibbon'],
  [/fnt\/sb$/, 'lettering', { word: '闪避', width: 90, height: 40 }],
  [/fnt\/my$/, 'lettering', { word: '免疫', width: 90, height: 40 }],
  [/fnt\//, 'digit'],
  [/touzi\d/, 'die'],

  [/FightBg|fightMap|\/map\d+$/, 'battleGround'],
  [/HtmlRes\/(loadBg|logoImg_)/, 'prospect'],
  [/idlemap.*_1/, 'banner', { width: 720, height: 900 }],
  [/idlemap/, 'banner', { width: 720, height: 400 }],
  [/img_guang/, 'buildingLight'],
  [/equip_unlock/, 'openLock'],
  [/suo$|lock/i, 'lock'],
  [/MainCityNew\/img_grey_city\d/, 'greyBuilding'],
  [/MainCityNew\/img_city\d/, 'building'],
  [/MainCity.*bg/i, 'cityGround'],
  [/defense_city|secretCity|HuangChengZbs\/city|shrineImg|towerImg\d*$|Ad_door/, 'building'],

  [/HeroHead.*circle/i, 'roundHead'],
  [/HeroHead|_head\d/i, 'heroHead'],
  [/HeroCard|TalismanCard|GuildDogz|lucky.*card/i, 'heroCard'],
  [/image\/HeroSkin/, 'heroCard', { width: 164, height: 212 }],
  [/halfimage|HeroBigImg/, 'halfFigure'],
  [/\/mount\//, 'mount'],
  [/BigAction|lihui/, 'largeFigure'],
  [/skillbuff/, 'help'],
  [/SkillEffect|Effect\/|TalismanEffect|_atk_/, 'blow'],
  [/HeroAction/, 'figure'],
  [/frame\/|frameimage/, 'avatarFrame'],
  [/Emoji/i, 'chatFace'],

  [/PropIcon|TalismanIcon|recruit\d|libao|zhaohuan|appliance|qiu\d|soulRecruit|prop_default/, 'item'],
  [/skill(Icon|_icon|\d)|DS_skill/i, 'skill'],
  [/taskImg8|box1$/i, 'openChest'],
  [/ad_?box|ldltbox|taskImg7|CheckpointAward|box\d*$/i, 'chest'],
  [/(star|starts)_?0$|Star0$/i, 'emptyStar'],
  [/HeroStar|herostarts|big_star|small_star|img_star|shurastar|Totem46/, 'star'],
  [/img_quality_00|head_bg|img_prop/, 'emptyCell'],
  [/big_add|_add$/, 'plusCell'],
  [/wenHao/, 'questionCell'],
  [/img_(race|class|classes)_|race$|Licon|heroSkill_type|heroUp_type|img_tips\d/, 'raceSeal'],

  [/NavTopbar/, 'topBar'],
  [/activityShou/, 'foldToggle'],
  [/activityZhan/, 'unfoldToggle'],
  [/MainCityEvent\/img_3$/, 'newMark'],
  [/MainCityEvent\/img_4$/, 'seenMark'],
  [/_v_\d+_tab\d*_1$/, 'openPanelTab'],
  [/_v_\d+_tab\d*_0$/, 'closedPanelTab'],
  [/MainCity\/(img_buttle|mian)/, 'activityIcon', { sign: 'crossed-swords:steel' }],
  [/tabBtn1|_tab\d*_1$|btn_1$|tabbg_yellow|Comxz/i, 'openTab'],
  [/tabBtn2|_tab\d*_0$|btn_0$|Comwxz/i, 'closedTab'],
  [/btn_public_return/, 'backButton'],
  [/_smYellow/, 'yellowButton', small],
  [/_smRed/, 'redButton', small],
  [/_smGreen/, 'greenButton', small],
  [/_smGrey/, 'greyButton', small],
  [/_sm/, 'blueButton', small],
  [/btn.*yellow/i, 'yellowButton'],
  [/btn.*red/i, 'redButton'],
  [/btn.*green/i, 'greenButton'],
  [/btn.*(gr[ea]y|hui)|white_btn/i, 'greyButton'],
  [/btn/i, 'blueButton'],
  [/EquipImg9|adAnImg7|gou$|img_select_icon/, 'tick'],
  [/EquipImg[78]/, 'checkBox'],
  [/adAnImg6/, 'seal', { word: '误', width: 60, height: 60 }],
  [/sele?c?t?\d*$|selcet|SelecImg|PublicSelect/i, 'selection'],
  [/arrow/i, 'arrow'],
  [/bar_?bg|Hp_DB/i, 'barGround'],
  [/bar3$|Boss_red/i, 'redBar'],
  [/bar2$|Boss_white/i, 'goldBar'],
  [/bar(hd)?\d*$|barImg/i, 'greenBar'],
  [/tipBg/, 'toast'],
  [/bubble|MainCityEvent\/img_6/, 'speechBubble'],
  [/img_click_cost/, 'closeStrip'],
  [/activity\/|activityswitching|Activity.*_v_/, 'activityIcon'],

  [/panel_bg|GongXiBg/, 'popupFrame'],
  [/GongXiTitle|title_bg|public_040/, 'titleRibbon'],
  [/listBg|trammelsBg|race_attBg|mail_\d/, 'rowGround'],
  [/name_bottom|MainCityEvent\/img_1$/, 'namePlate'],
  [/_bottom|FightImg20|_db\d*$|DB$/i, 'darkPlate'],
  [/title|_name|Word|logoImg|diff_|Quality\d|_tit\d/i, 'lettering'],
  [/bg\d*$/i, 'listGround'],
];

const IMAGE = /\.(png|jpe?g|json|sk)$/i;

function wideOrTall(path: string, hint: PictureHint): Kind {
  if ((hint.height ?? 1280) < 600) return 'banner';
  return /Hero|Skin|Fashion|Recruit|dengxian/.test(path) ? 'heroGround' : 'panelGround';
}

function choose(path: string, hint: PictureHint): { kind: Kind; details?: PictureHint | undefined } {
  const bare = path.replace(IMAGE, '');
  const line = LINES.find(([pattern]) => pattern.test(bare));
  if (line) return { kind: line[1], details: line[2] };
  return { kind: /\.jpe?g$/i.test(path) ? wideOrTall(path, hint) : 'thing' };
}

/** Kind, size and details of the picture at a path. The hint wins over what the name says. */
export function drawingFor(path: string, hint: PictureHint = {}): Drawing {
  const { kind, details } = hint.kind && hint.kind in KINDS ? { kind: hint.kind } : choose(path, hint);
  const name = path.replace(/^.*\//, '').replace(IMAGE, '');
  const [width, height] = KINDS[kind].size;
  return {
    kind,
    name,
    folder: path.includes('/') ? path.replace(/\/.*$/, '') : '',
    width,
    height,
    quality: 1 + Math.floor(chance(name, 'quality') * 5),
    stars: 0,
    word: '',
    sign: '',
    ...details,
    ...hint,
  };
}
