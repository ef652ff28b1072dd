import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

export type Page = Readonly<Row<'strategyConfig'>>;

/** The chapter that lists the recommended line-ups in place of pages. */
export const LINE_UPS = 5;

/** The strategy guide: which of its chapters and pages is open. */
export class GongLueService extends BaseControl {
  /** 0 stands for the first chapter, or the first page. */
  readonly #state = playerData(() => ({ chapter: 0, pageId: 0 }));

  constructor() {
    super('GongLue');
  }

  /** The types of the chapters: the line-ups, then the others in ascending order. */
  getSelectOneArray(): number[] {
    const types = new Set(Table.getAll('strategyConfig').map(({ type1 }) => type1));
    return [...types].sort((a, b) => Number(b === LINE_UPS) - Number(a === LINE_UPS) || a - b);
  }
  getSelectOneIndex(): number {
    return this.#state.chapter || (this.getSelectOneArray()[0] ?? 0);
  }
  getSelectTwoArray(): readonly Page[] {
    return Table.findArrByObj('strategyConfig', { type1: this.getSelectOneIndex() });
  }
  get page(): Page | undefined {
    const pages = this.getSelectTwoArray();
    return pages.find(({ id }) => id === this.#state.pageId) ?? pages[0];
  }

  setBtnOne(chapter: number): void {
    Object.assign(this.#state, { chapter, pageId: 0 });
    Message.send(MsgCMD.GONGLUE_SETBTN1);
  }
  setBtnTwo({ id }: Page): void {
    this.#state.pageId = id;
    Message.send(MsgCMD.GONGLUE_SETBTN2);
  }
  setBtnRecommend(): void {
    if (this.getSelectOneArray().includes(LINE_UPS)) this.setBtnOne(LINE_UPS);
  }

  showXsgl(): void {
    getInstance('ViewControl').addSmallPanel(makeView('GongLue'));
  }
  /** Opens the guide's line-ups again if the player has left them to look at one of their heroes. */
  reopenIfLeft(): void {
    if (!getInstance('RecommendBattleService').isRecommendBattle) return;
    this.setBtnRecommend();
    this.showXsgl();
  }
}
register('GongLueService', GongLueService);
