/*
 * Three panels that lead from one to the next: a board opens the awards of its type, and an award
 * row opens the players who reached its goal first. Each registers its messages before it sends
 * its request, and fills its list in recvMsg. The first two read their rows from RankService,
 * while RankCheck takes them from the message, since it shows exactly what that carries.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showPodium } from '../../common/podium.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { awardTypeOf, board, MOST_ROWS } from './boards.ts';
import type { BoardEntry } from './catalogue.ts';
import { RankAwardList, RankCheckList, RankListGuild } from './cells.ts';
import { type BoardRow, captionOf, rowsOfBoard } from './entries.ts';
import type { AwardRow } from './RankAwards.ts';

const ranks = () => getInstance('RankService');

/**
 * Stands in for a catalogue entry. The icon may stay empty because RankEvery uses only type, id
 * and name.
 */
const heroAcrossServers = (heroId: number): BoardEntry => ({
  type: board.crossServerHero,
  id: heroId,
  icon: '',
  name: fillIn(T.RANK_CROSS_HERO, [Table.get('heroConfig', heroId)?.name ?? '']),
});

/** One board, with its first three on the podium. A number in place of a board is a hero: his board across servers. */
export class RankEvery extends smallPanel('Rank/RankEvery')<BoardEntry | number> {
  /**
   * Read while the fields are initialised, so the base constructor must already have set `data`.
   * It also has to stand above #board, which chooses its cell by the entry's type.
   */
  readonly #entry = typeof this.data === 'number' ? heroAcrossServers(this.data) : this.data;
  readonly #board = new RankBoard<BoardRow>(this, {
    ...(this.#entry.type === board.guild && { cell: RankListGuild }),
    mostRows: MOST_ROWS,
    loadPage: (page) => this.#askPage(page),
  });

  override initData(): void {
    const { type, name } = this.#entry;
    this.x_title.text = name;
    this.x_scoreHead.text = captionOf(type);
    this.x_playerHead.text = type === board.guild ? T.MENPAIMINGCHENG : T.WANJIA;
    this.x_awardBtn.visible = awardTypeOf(type) !== 0;
    // Undefined means that the ranking is not known yet, as opposed to an empty ranking; recvMsg
    // passes the same until the board's page has come.
    showPodium(this, undefined);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RANK_MSG);
    this.addMessage(MsgCMD.RANK_RED);
    this.#askPage(1);
  }
  #askPage(page: number): void {
    // Type and id together name the board, and recvMsg reads the rows by the same pair. If the two
    // differed, the panel would show another board than it asked for.
    ranks().getOneRankMsg(this.#entry.type, page, this.#entry.id);
  }

  /**
   * Either message leads to a full redraw from the service, so it does not matter which came or
   * for which board.
   */
  override recvMsg(): void {
    const { type, id } = this.#entry;
    const { rows, own, next } = rowsOfBoard(type, id);
    this.#board.show(rows, own, next);
    this.x_red.visible = ranks().getTypeRed(awardTypeOf(type));
    // The same event may tell first places of other boards before this board's page has come.
    showPodium(this, ranks().standingsOf(type, id).list.isTold ? rows : undefined);
  }
  override touchTapHandler({ target }: Touch): void {
    // The button is hidden for award type 0, so the panel opened here gets 1, 2 or 3.
    if (target !== this.x_awardBtn) return;
    getInstance('ViewControl').addSmallPanel(makeView('RankAward', awardTypeOf(this.#entry.type)));
  }
}
registerView('RankEvery', RankEvery);

/** The server-wide awards of one type. */
export class RankAward extends smallPanel('Rank/RankAward')<number> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RANK_AWARD);
    ranks().getAward(this.data);
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, RankAwardList, ranks().getRankAwardArr(this.data));
  }
}
registerView('RankAward', RankAward);

/** The players who reached a goal first. */
export class RankCheck extends smallPanel('Rank/RankCheck')<Pick<AwardRow, 'awardid'>> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RANK_AWARD_MSG);
    ranks().getAwardRank(this.data.awardid);
  }
  override recvMsg(...[cmd, firsts]: Received): void {
    // The check also narrows the type of `firsts` to what this message carries.
    if (cmd !== MsgCMD.RANK_AWARD_MSG) return;
    // Earliest first, on a copy: times 300, 100 and 200 become ranks 3, 1 and 2. Equal times keep
    // the order in which they came but still get different ranks.
    const rows = firsts.toSorted((a, b) => a.addTime - b.addTime).map((first, i) => ({ ...first, rank: i + 1 }));
    EuiUtil.setListData(this.x_list, RankCheckList, rows);
  }
}
registerView('RankCheck', RankCheck);
