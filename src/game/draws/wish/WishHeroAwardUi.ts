/*
 * Shows what a recruit brought and offers to draw again, for two kinds of recruit that share one
 * panel. `type` chooses between them: 2 takes words, cost and repeat action from the custom
 * recruit, anything else from the wish-hero recruit. The first result comes with the constructor's
 * data; a later one may arrive by message and replaces it in place.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { DrawResult } from '../../common/DrawResult.ts';
import { presentHeroes } from '../../recruit/draw/awards.ts';
import { type WishBatch, wishBatch } from './WishHeroService.ts';

interface Result {
  award: string;
  /** The fixed award that comes with each draw, beside the things drawn. */
  extraAward?: string;
  /**
   * Also fixes the batch for drawing again: the same number as before.
   */
  recruitType: WishBatch;
  /** Leaves out the button that draws again. */
  noNext?: boolean;
  /** 1: the wish-hero recruit; 2: the custom recruit, which draws again in place. */
  type?: 1 | 2;
}

/** The result of a wish-hero recruit or of a custom recruit. */
export class WishHeroAwardUi extends DrawResult<Result> {
  constructor(result: Result) {
    super('RecruitMount/RecruitMountOne', result);
  }

  override initData(result: Result): void {
    this.#show(result);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WISHHERO);
  }
  /**
   * WISHHERO is also sent without data, as a mere sign to refresh; then the result stays as it is.
   */
  override recvMsg(...[cmd, drawn]: Received): void {
    if (cmd === MsgCMD.WISHHERO && drawn?.award) this.#show(drawn);
  }

  #show({ award, extraAward }: Pick<Result, 'award' | 'extraAward'>): void {
    // These come from the panel's own data even when a message brought the award, so a repeated
    // draw has to be of the same batch.
    const { recruitType, type, noNext = false } = this.data;
    const isTen = recruitType === wishBatch.ten;
    const shared = { award, times: isTen ? 10 : 1, isLast: noNext, revealed: () => presentHeroes(award) };
    this.show({ ...shared, ...(type === 2 ? this.#customDraw(isTen, extraAward) : this.#wishDraw(isTen)) });
  }
  #wishDraw(isTen: boolean) {
    const wishes = getInstance('WishHeroService');
    return {
      mark: (thing: PropParsingTools) => {
        if (wishes.isWish(thing)) thing.chance = T.WISH_TAG;
      },
      againWords: isTen ? T.ZHAOMUSHICI : T.ZHAOMUYICI,
      cost: () => wishes.getCost(),
      again: () => {
        this.cost();
        // The service opens a new panel for the next result, unlike the custom recruit.
        wishes.recruit(this.data.recruitType);
      },
    };
  }
  #customDraw(isTen: boolean, extra: string | undefined) {
    const custom = getInstance('CustomizeService');
    return {
      extra,
      effect: 'Customize/yingxiongxianding.sk',
      againWords: isTen ? T.ZHAOHUANSHICI : T.ZHAOHUANYICI,
      // A free draw applies to a single one only; ten always show their cost.
      cost: () => (isTen || !custom.isFree() ? custom.getCost() : ''),
      again: () => custom.recruit(this.data.recruitType, true),
    };
  }
}
registerView('WishHeroAwardUi', WishHeroAwardUi);
