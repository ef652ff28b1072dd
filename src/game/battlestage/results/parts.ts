/** What the result pop-ups have in common. */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import type { FightHeroInfo } from '../../battle/core/FightHeroInfo.ts';
import { SUPPORT_POSITION } from '../../battle/core/vocabulary.ts';
import { type FightOutcome, fightTypeOf } from '../../battle/fightTypes.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';

export const VICTORY = 'Win/win/shenglidonghua.sk';
export const DEFEAT = 'Win/lose/shibaidonghua.sk';
/** The point of the funnel at which a player has seen a result. */
export const RESULT_SEEN = 2016;

const HEAD = { size: 94, step: 100 } as const;

/** An emblem comes in with a flash, and then hovers behind the paper's upper edge. It ends with its pop-up. */
export function addDb(path: string, popUp: Node & { x_mcBox0: Node; x_paper: Node }): void {
  const box = popUp.addChildAt(popUp.x_mcBox0, popUp.getChildIndex(popUp.x_paper));
  const db = box.addChild(DBManager.createDragonByName(path)).pos(box.width / 2, box.height / 2);
  db.mouseEnabled = false;
  db.setCompleteHandler(() => db.nameOrIndex === DBCMD.ATK && db.play(DBCMD.STAND));
  db.play(DBCMD.ATK, false);
}

/** The player's heroes of the last fight of a type, in speed order. In a replay he may be the defender. */
export function heroesOf(fightType: number): FightHeroInfo[] {
  const roster = getInstance('FightControl').getFightService(fightType).heroManager;
  const hasDefended = roster.getUserByCamp(1).userId === getInstance('UserDataModel').user_id;
  return roster.getHerosByCamp(hasDefended ? 1 : 0, false);
}

/** What they have dealt together, in whole numbers. A summon's damage counts for its summoner. */
export const damageOf = (heroes: readonly FightHeroInfo[]): number =>
  Math.floor(heroes.reduce((sum, { allAtkNum }) => sum + allAtkNum, 0));

export const fightHeroSort = (a: FightHeroInfo, b: FightHeroInfo): number => a.id - b.id;

/** The heads in the middle of `heroSp`, with the mark on the first of those who dealt the most damage. */
export function showHeroes(heroSp: Node, aceImg: Node, heroes: readonly FightHeroInfo[]): void {
  const left = (heroSp.width - heroes.length * HEAD.step + HEAD.step - HEAD.size) / 2;
  const add = (skin: string, x: number, y: number, size: number) =>
    heroSp.addChild(Object.assign(new Image(), { skin, x, y, mouseEnabled: false }).size(size, size));
  for (const [i, { data, id }] of heroes.entries()) {
    const x = left + i * HEAD.step;
    add(HeroConfig.getIcon(data.heroConfigId, -1, 0, data.skin?.id), x, 0, HEAD.size);
    if (id === SUPPORT_POSITION) add('HeroSupport/img_support1.png', x - 3, 30, 36);
  }
  const most = Math.max(...heroes.map(({ allAtkNum }) => allAtkNum));
  aceImg.visible = heroes.length > 0;
  heroSp.addChild(aceImg).x = left + heroes.findIndex(({ allAtkNum }) => allAtkNum === most) * HEAD.step;
}

/** The title of a result in the background. It names the mode, because the player may be anywhere. */
export const titleOf = (fightType: number): string => {
  const name = fightTypeOf(fightType).name?.();
  return name ? `${T.NOW_FIGHT}:${name}` : '';
};

export const linesOf = (outcome: FightOutcome): string =>
  fightTypeOf(outcome.fightType).resultLines?.(outcome).join('\n') ?? '';

export const openStatistics = (fightType: number): void =>
  getInstance('ViewControl').addSmallPanel(makeView('FightHitInfoUi', fightType));
