/*
 * Lists the notices as rows of which at most one is open, with its text between it and the next
 * row. `initNotice` builds the rows and opens one through `touchNatice`, which also handles the
 * taps and lays out all rows again. `show` is separate, so the rows can be ready without the board
 * coming up, and `stayClosed` can still call it off.
 */
import type { Scenes } from '../../../generated/scenes/fields.ts';
import { TxtCoreContents } from '../../core/frameTexts.ts';
import { getInstance } from '../../core/registry.ts';
import { Image } from '../../engine/Image.ts';
import { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { Tools } from '../../ui/Tools.ts';
import { popUp } from '../popUp.ts';
import type { NoticeInfo } from './NoticeService.ts';

type Fields = Pick<Scenes['SelectService/SelectService'], 'noticeNode' | 'x_noticePanel' | 'x_content' | 'x_contentBg'>;

interface Row {
  notice: NoticeInfo;
  ground: Image;
  arrow: Image;
}

const ROW = { width: 624, height: 38, step: 44 } as const;
const TEXT = { size: 20, color: '#7a583d', width: 586 } as const;
/** Pixels above and below an opened text. */
const AROUND_TEXT = 12;
/**
 * Not just any marker: with -1, every row index is greater than `#open`, and `(#open + 1) * step`
 * gives 0.
 */
const CLOSED = -1;

/** The notices, one below the other; a tapped one shows its text. */
export class NoticeBoard {
  readonly #view: Node & Fields;
  #rows: Row[] = [];
  #open = CLOSED;

  constructor(view: Node & Fields) {
    this.#view = view;
  }

  get isEmpty(): boolean {
    return this.#rows.length === 0;
  }

  initNotice(list: readonly NoticeInfo[]): void {
    // Compares the objects, not their words: the same list leaves the opened notice as it is,
    // while a newly fetched one has new objects and rebuilds the rows.
    if (list.length === this.#rows.length && list.every((it, i) => it === this.#rows[i]?.notice)) return;
    for (const { ground } of this.#rows) ground.destroy();
    this.#rows = list.map((it, i) => this.createOneNoticeItem(it, i * ROW.step));
    // Needed before `touchNatice`, which would otherwise close the notice if the same index had
    // been open in the old list.
    this.#open = CLOSED;
    const lastNew = list.findLastIndex((it) => it.getIsNew());
    // Without a new notice `lastNew` is -1, and the first one opens. If the list is empty,
    // `addHtml` gets undefined and hides the text.
    this.touchNatice(Math.max(0, lastNew));
  }

  createOneNoticeItem(notice: NoticeInfo, y: number): Row {
    const ground = this.#view.x_noticePanel.content.addChild(new Image());
    Object.assign(ground, { skin: 'Mail/img_mail_3.png', sizeGrid: '4,0,4,0', y, mouseEnabled: true });
    ground.size(ROW.width, ROW.height);
    const arrow = ground.addChild(new Image());
    Object.assign(arrow, { skin: 'PublicImage/img_public_arrow.png', anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
    arrow.size(24, 24).pos(573, ROW.height / 2);
    const title = ground.addChild(new Label());
    Object.assign(title, { text: notice.notice_name, fontSize: 22, color: '#fff8f0', bold: true, mouseEnabled: false });
    Object.assign(title, { centerX: 0, y: 9 });
    if (notice.getIsNew()) {
      const badge = ground.addChild(new Label());
      Object.assign(badge, { text: TxtCoreContents.LOGIN1, fontSize: 24, color: '#56ff44', mouseEnabled: false });
      Object.assign(badge, { stroke: 2, strokeColor: '#000000', x: title.edge('x') + title.width + 4, y: 8 });
    }
    // The index is looked up at the tap, by the row's own image, because `#rows` is replaced only
    // after all rows of a list are made.
    ground.on('tap', () => this.touchNatice(this.#rows.findIndex((it) => it.ground === ground)));
    return { notice, ground, arrow };
  }

  /** Opens a notice, or closes the open one. */
  touchNatice(index: number): void {
    // From here the order matters: `addHtml` sets the visibility and height of the text, from
    // which the rows below get their places. With row 1 open and a text 100 high, the text lies at
    // 88, and the rows at 0, 44 and 188.
    this.#open = index === this.#open ? CLOSED : index;
    this.addHtml(this.#rows[this.#open]);
    const { x_contentBg } = this.#view;
    const below = x_contentBg.visible ? x_contentBg.height : 0;
    x_contentBg.y = (this.#open + 1) * ROW.step;
    for (const [i, { ground, arrow }] of this.#rows.entries()) {
      ground.y = i * ROW.step + (i > this.#open ? below : 0);
      arrow.scaleY = i === this.#open ? 1 : -1;
    }
  }

  /** Shows the text of a notice below its row. */
  addHtml(row: Row | undefined): void {
    const { x_content, x_contentBg } = this.#view;
    x_contentBg.visible = row !== undefined && row.notice.notice_msg !== '';
    if (!row || !x_contentBg.visible) return;
    Tools.setHtmlTextShow(x_content, row.notice.notice_msg, TEXT.size, TEXT.color, TEXT.width, true, false, 4);
    x_contentBg.height = x_content.height + 2 * AROUND_TEXT;
  }

  /** Opens the board, after some frames in which its rows are drawn. */
  show(): void {
    timer.onceAfterFrames(3, this, this.#appear);
  }
  /** Keeps the board from opening, because the player is entering the game already. */
  stayClosed(): void {
    timer.clear(this, this.#appear);
  }
  #appear(): void {
    popUp(this.#view.noticeNode);
    // Only when the board really appears. If `stayClosed` came first, the notices still count as
    // new the next time.
    getInstance('NoticeService').remember();
  }
}
