/*
 * Draws the repeated parts of the couple dungeon: hero heads, stage rows and the two teams laid
 * over the battle. headsAt turns the service's heroes for a place into entries, which the main
 * screen uses as they are and CoupleTeams marks with isFight and isOver. One head cell thus serves
 * both screens. A tap on a head outside a battle opens the hero's details through showHero.
 */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MarriageEctypeHeadBaseItem, MarriageEctypeListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { Round, Stage } from './MarriageEctypeService.ts';

const FIGURE_SCALE = 0.72;
/** The teams' distance from the bottom of the battle screen, where a skill is chosen. */
const ABOVE_SKILLS = 294;
const TEAM_COLOUR = { fighting: '#e0cc96', resting: '#aea3b5' } as const;

const dungeon = () => getInstance('MarriageEctypeService');

interface HeadEntry {
  hero: HeroInfo;
  isPartner: boolean;
  /** On the battle screen, where a head has no level and takes no tap. */
  isFight?: boolean;
  /**
   * Set when the hero's team has had its round. The icon then turns grey and x_zhenwang appears.
   */
  isOver?: boolean;
}

/**
 * The entries leave isFight and isOver out, which MarriageEctypeHead reads as false: the level is
 * shown and the icon can be tapped.
 */
export const headsAt = (place: Round): HeadEntry[] =>
  dungeon()
    .heroesAt(place)
    .map((hero) => ({ hero, isPartner: dungeon().isPartnerAt(place) }));

export class MarriageEctypeHead extends MarriageEctypeHeadBaseItem<HeadEntry> {
  override dataChange(entry: HeadEntry): void {
    const { hero, isFight = false, isOver = false } = entry;
    this.x_icon.skin = hero.getIcon(false);
    this.x_icon.gray = isOver;
    this.x_zhenwang.visible = isOver;
    this.x_lvBox.visible = !isFight;
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, String(hero.getLv()), FntCMD.PROP_WHITE);
    onTap(this.x_icon, isFight ? undefined : () => showHero(entry));
  }
}

/** What the partner's heroes wear is in the partner's record, not in the player's bag. */
function showHero({ hero, isPartner }: HeadEntry): void {
  // fightType is the running round, 1 or 2, and falsy when no challenge runs. No details open
  // during a challenge.
  if (dungeon().fightType) return;
  const ids = hero.getDressEquipId();
  // The record is there only if the partner has been looked up through FriendService before.
  // Without it the partner's hero is shown with no equipment and no attributes, and the hero given
  // by the dungeon is used. An id of 0 stands for having no partner.
  const record = getInstance('FriendService').getByIdData(getInstance('MarriageService').getModel()?.userId ?? 0);
  const shown = isPartner
    ? { equip: record?.getEquipList(ids) ?? [], heroAtt: record?.getHeroArr(hero.heroId) }
    : { equip: ids.flatMap((id) => getInstance('EquipService').getById(id) ?? []), heroAtt: hero };
  const dressed = (isPartner && record?.getHeroIdData(hero.heroId)) || hero;
  getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', { ...shown, hero: dressed }));
}

/** A stage, with its first enemy and what the first victory brings. */
export class MarriageEctypeList extends MarriageEctypeListBaseItem<Stage> {
  override dataChange({ yinyuanId, npc, awardShoutong }: Stage): void {
    const { customsPass } = dungeon();
    this.x_name.text = fillIn(T.ME_STAGE, [yinyuanId]);
    // For customsPass 5, stages 1 to 4 show as passed, 5 as the current one, and 6 onwards as
    // masked and not open.
    this.x_now.visible = yinyuanId === customsPass;
    this.x_pass.visible = yinyuanId < customsPass;
    this.x_mask.visible = this.x_notOpen.visible = yinyuanId > customsPass;
    // Prizes are separated by "#" and the first two are shown. With a single prize, the second
    // index gives undefined and #showPrize blanks that place.
    for (const number of [1, 2] as const) this.#showPrize(number, awardShoutong.split('#')[number - 1]);
    this.#showEnemy(npc);
  }
  #showPrize(number: 1 | 2, award: string | undefined): void {
    const prize = award ? new PropParsingTools(award) : undefined;
    // Without a prize, the icon and the number are emptied rather than left alone, because the
    // cell may have shown another stage's prize before.
    this[`x_icon${number}`].skin = prize?.smallIcon ?? '';
    this[`x_num${number}`].text = prize ? digitalConversion(prize.num) : '';
    onTap(this[`x_icon${number}`], () => prize?.addTip());
  }
  #showEnemy(npc: string): void {
    // The loop runs over a copy of the children, so it reaches every figure even if pushing one to
    // the pool takes it out of the box.
    for (const before of [...this.x_heroBox.children]) ObjectPool.push(before);
    const [first] = Object.values(NpcConfig.getByNpc(FightCMD.ME_FIGHT, npc, 1));
    const hero = first && HeroConfig.getByHeroId(first.heroId);
    // If the stage yields no enemy, or its hero is not in the table, the box stays empty.
    if (!hero) return;
    const figure = this.x_heroBox.addChild(DBManager.createDragonByName(hero.action));
    figure.scale = FIGURE_SCALE;
    figure.play(DBCMD.STAND);
  }
}

/** Both spouses' teams, over the battle. In the second round, the first team shows as fallen. */
export class CoupleTeams extends sceneNode('MarriageEctype/MarriageEctypeTeams') {
  constructor() {
    super();
    // The node lies over the battle but takes no touches itself.
    this.mouseEnabled = false;
    this.bottom = ABOVE_SKILLS;
    // The round is read once, on construction. An instance does not follow a change of round, so
    // the next round needs a new one.
    const round = dungeon().fightType;
    for (const place of [1, 2] as const) {
      // In round 1 neither place is below the round, so no team is marked. In round 2 the test 1 <
      // 2 marks the first team, and the second stays bright.
      const heads = headsAt(place).map((head) => ({ ...head, isFight: true, isOver: place < round }));
      this[`x_list${place}`].setData(heads, MarriageEctypeHead);
      this[`x_team${place}`].color = place === round ? TEAM_COLOUR.fighting : TEAM_COLOUR.resting;
    }
  }
}
