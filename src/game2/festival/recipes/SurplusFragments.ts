import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven, ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { totalOf } from '../../../game/common/cost.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { FourFoodService, Recipe } from './FourFoodService.ts';

const DECOMPOSE = 33733;

/** A recipe of which the player has more fragments than it needs. */
export interface Surplus {
  config: Recipe;
  /** The award for breaking all of them down. */
  costStr: string;
  num: number;
}

/** Breaks down the fragments that no recipe needs any more. */
export class SurplusFragments {
  readonly #recipes: FourFoodService;
  /** Recipes in the order in which they were chosen. Some may have no surplus any more. */
  readonly #choice = playerData(() => ({ ids: [] as number[] }));
  constructor(recipes: FourFoodService) {
    this.#recipes = recipes;
  }

  getCheckArr(activityId = this.#recipes.activityId): Surplus[] {
    return this.#recipes
      .getRecipes(activityId)
      .map((config) => ({ config, num: this.#recipes.surplusOf(config) }))
      .filter(({ config: { recover }, num }) => num > 0 && isGiven(recover))
      .map(({ config, num }) => ({ config, num, costStr: totalOf(config.recover, num) }));
  }
  #chosen(): Surplus[] {
    const surplus = this.getCheckArr();
    return this.#choice.ids.flatMap((id) => surplus.find(({ config }) => config.id === id) ?? []);
  }
  isChecked(id: number): boolean {
    return this.#choice.ids.includes(id);
  }
  isCheckAll(): boolean {
    return this.getCheckArr().every(({ config }) => this.isChecked(config.id));
  }
  /** The award for breaking all chosen fragments down. */
  getCheckDataCost(): string {
    return totalOf(
      this.#chosen()
        .map(({ costStr }) => costStr)
        .join('#'),
    );
  }

  checkOne(id: number): void {
    const { ids } = this.#choice;
    this.#choice.ids = ids.includes(id) ? ids.filter((it) => it !== id) : [...ids, id];
    Message.send(MsgCMD.FF_CHECKONE);
  }
  /** Chooses all fragments, or none if all are chosen. */
  checkAll(): void {
    const surplus = this.getCheckArr();
    if (!surplus.length) {
      TipsControl.show(T.FF_LAB30);
      return;
    }
    if (this.isCheckAll()) {
      this.#choice.ids = [];
      TipsControl.show(T.FF_LAB31);
    } else this.#choice.ids = [...new Set([...this.#choice.ids, ...surplus.map(({ config }) => config.id)])];
    Message.send(MsgCMD.FF_CHECKALL);
  }

  getRecount(): void {
    const resolve = this.#chosen()
      .map(({ config, num }) => `${config.id}:${num}`)
      .join('#');
    if (!this.getCheckArr().length) TipsControl.show(T.FF_LAB30);
    else if (!resolve) TipsControl.show(T.FF_LAB36);
    else {
      SocketControl.send(DECOMPOSE, { activityNum: this.#recipes.activityId ?? 0, resolve }, this.#decomposed, this);
    }
  }
  #decomposed(reply: Replies[typeof DECOMPOSE], { activityNum, resolve }: Requests[typeof DECOMPOSE]): void {
    const gone = ParseData(resolve).map(([id]) => id);
    this.#choice.ids = this.#choice.ids.filter((id) => !gone.includes(id));
    this.#recipes.settle(activityNum, reply);
    Message.send(MsgCMD.FF_RECOUNT);
  }
}
