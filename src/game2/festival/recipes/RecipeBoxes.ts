/*
 * Works out which award boxes a player has reached by learning recipes, and opens them. Nothing
 * about reaching is stored: stateOf compares the learned recipes with the box's need each time,
 * and only the opened boxes come from the event's awardMap. The red dots and getAwardBoxGet both
 * go by stateOf, so a dot shows just when a tap would send a request. The reply writes the new
 * record back through FourFoodService.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { idsUnder, withText } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { FourFoodService } from './FourFoodService.ts';

const OPEN = 33737;
/** The boxes at the top are for a number of learned recipes, those at the bottom for all recipes of a group. */
const boxKind = { top: 1, bottom: 2 } as const;
/** How much of the bar below the top boxes each reached box fills, in pixels. */
const STEP = 136;
/**
 * The bar is full at four boxes, 4 * 136 = 544 pixels; a fifth reached box wouldn't widen it.
 */
const WHOLE = 4 * STEP;

export type RecipeBox = Readonly<Row<'activityFoodAwardConfig'>>;

/** The award boxes for learned recipes. */
export class RecipeBoxes {
  readonly #recipes: FourFoodService;
  constructor(recipes: FourFoodService) {
    this.#recipes = recipes;
  }

  getTopBoxes(activityId = this.#recipes.activityId): RecipeBox[] {
    return this.#recipes.rowsOf('activityFoodAwardConfig', activityId).filter(({ type }) => type === boxKind.top);
  }
  /** The box for all recipes of a group. */
  getBottomBox(group: number, activityId = this.#recipes.activityId): RecipeBox | undefined {
    return this.#recipes
      .rowsOf('activityFoodAwardConfig', activityId)
      .find(({ type, need }) => type === boxKind.bottom && need === group);
  }

  /** How many recipes of a group are learned. */
  getAwardBoxNowPlanLength(group: number, activityId = this.#recipes.activityId): number {
    return this.#ofGroup(group, activityId).filter(({ id }) => this.#recipes.getFFIsStudy(id, activityId)).length;
  }
  getAwardBoxAllPlanLength(group: number, activityId = this.#recipes.activityId): number {
    return this.#ofGroup(group, activityId).length;
  }
  #ofGroup(group: number, activityId: number | undefined) {
    return this.#recipes.getRecipes(activityId).filter(({ type }) => type === group);
  }
  getProgressWidth(): number {
    const learned = this.#recipes.getStudyArr().length;
    // Counts the boxes up to the last one reached, which needs the rows in ascending order of
    // need. With needs 3, 6, 9, 12 and 7 learned, the index is 1, so 2 boxes and 272 pixels. If
    // none is reached, the index is -1 and the width 0.
    const reached = this.getTopBoxes().findLastIndex(({ need }) => need <= learned) + 1;
    return Math.min(reached * STEP, WHOLE);
  }

  stateOf({ id, type, need }: RecipeBox, activityId = this.#recipes.activityId): ClaimState {
    // Opened ids are recorded per box type, so the lookup needs the type as well as the id.
    const isOpened = idsUnder(this.#recipes.stateOf(activityId)?.awardMap, type).includes(id);
    const isReached =
      type === boxKind.top
        ? this.#recipes.getStudyArr(activityId).length >= need
        : this.getAwardBoxNowPlanLength(need, activityId) >= this.getAwardBoxAllPlanLength(need, activityId);
    return claimState(isReached, isOpened);
  }
  getTopBoxRed(activityId = this.#recipes.activityId): boolean {
    return this.getTopBoxes(activityId).some((box) => this.stateOf(box, activityId) === 'claimable');
  }
  getBottomBoxRed(group: number, activityId = this.#recipes.activityId): boolean {
    const box = this.getBottomBox(group, activityId);
    return box !== undefined && this.stateOf(box, activityId) === 'claimable';
  }

  /** Opens a box. If it can't be opened yet, shows the tip of its award. */
  getAwardBoxGet(box: RecipeBox): void {
    const { id: awardId, type, award } = box;
    const activityNum = this.#recipes.activityId ?? 0;
    const state = this.stateOf(box);
    if (state === 'claimed') TipsControl.show(T.FF_LAB27);
    else if (state === 'unreached') new PropParsingTools(award).addSource();
    else SocketControl.send(OPEN, { activityNum, awardId, type }, this.#opened, this);
  }
  #opened({ award, awardRecord }: Replies[typeof OPEN], { activityNum, type }: Requests[typeof OPEN]): void {
    const state = this.#recipes.stateOf(activityNum);
    if (state && awardRecord) {
      // Replaces the record of this box type only. The type comes from the request, and so does
      // the event, which may no longer be the current one.
      this.#recipes.setState(activityNum, { awardMap: withText(state.awardMap, type, awardRecord) });
    }
    MaterilDataManager.add(award, USEIngotMsg.ACTIVITY_FF_ADD);
    Message.send(MsgCMD.FF_GETAWARDBOX);
  }
}
