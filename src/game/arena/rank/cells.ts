/*
 * Fills the cells of the leaderboard lists. Each dataChange writes its parts from the row it is
 * given, including the blank or placeholder state, so that a cell given another row keeps nothing
 * of the last. Cells that react to taps pass their current data on to a new panel: a board entry
 * to RankEvery, an award row to RankCheck. Head and name of a first player are drawn by showFirst
 * for boards and awards alike.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { FirstPassInfo, RankNewInfo } from '../../../schema/types.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { showRank } from '../../common/rankRow.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { HeadUi } from '../../player/HeadUi.ts';
import { awardTypeOf } from './boards.ts';
import type { BoardEntry } from './catalogue.ts';
import { type BoardRow, captionOf, goalWords, scoreWords } from './entries.ts';
import type { AwardRow } from './RankAwards.ts';

const headOf = ({ fashion, sexId }: { fashion: number; sexId: number }): string =>
  getInstance('LeadActorService').getHeadImage(fashion, sexId);

const openBoard = (entry: BoardEntry): void => getInstance('ViewControl').addSmallPanel(makeView('RankEvery', entry));

/**
 * Takes just the two parts it draws, so different cells can pass themselves. Without a first
 * player, a placeholder picture and text replace head and name.
 */
function showFirst(
  { x_head, x_name }: { x_head: HeadUi; x_name: Label },
  first: RankNewInfo | FirstPassInfo | undefined,
): void {
  if (first) x_head.initHead(headOf(first), first.frameId);
  else x_head.initHead('', 0, undefined, undefined, undefined, 'PublicImage/img_wenHao.png');
  x_name.text = first?.name ?? T.ARENA_LAB3;
}

/**
 * Joins the board's caption to its score: 120 on the tower board gives the floor caption, a colon
 * and the formatted 120. Without a first player there is no score, and the text is empty.
 */
const firstScore = ({ type, first }: BoardEntry): string =>
  first ? `${captionOf(type)}: ${scoreWords(type, first.rankData)}` : '';

/** A board of this server, with its first player. */
export class RankList extends sceneItem('Rank/RankList')<BoardEntry> {
  override dataChange(entry: BoardEntry): void {
    const { type, name, icon, first } = entry;
    this.x_bg.skin = `Rank/boardGround${type}.jpg`;
    this.x_icon.skin = icon;
    this.x_title.text = name;
    this.x_value.text = firstScore(entry);
    // Boards without awards, such as that of guilds, ask with type 0.
    this.x_red.visible = getInstance('RankService').getTypeRed(awardTypeOf(type));
    showFirst(this, first);
    // The condition is handed over as a function, so it reads the service whenever it is called
    // instead of being fixed at this moment.
    untilTold(() => getInstance('RankService').isFirstTold(entry), this.x_name, this.x_head);
    // The figure has to be cleared when nobody is first, or the one from an earlier entry would
    // stay.
    if (first) this.x_user.setInfo(first.sexId, first.fashion);
    else this.x_user.clear();
  }
  override touchTapHandler(): void {
    openBoard(this.data);
  }
}

/** The board of one hero, mount or talisman. */
export class RankImg extends sceneItem('Rank/RankImg')<BoardEntry> {
  override dataChange(entry: BoardEntry): void {
    this.x_icon.skin = entry.icon;
    this.x_title.text = entry.name;
    this.x_value.text = firstScore(entry);
    showFirst(this, entry.first);
    untilTold(() => getInstance('RankService').isFirstTold(entry), this.x_name, this.x_head);
  }
  override touchTapHandler(): void {
    openBoard(this.data);
  }
}

/** A row of the ranking across servers, or of a ranking of heroes. */
export class RankListCross extends sceneItem('Rank/RankListCross')<BoardRow> {
  override dataChange(row: BoardRow): void {
    showRank(this.rank, row);
    this.x_heroIcon.skin = row.heroIcon ?? '';
  }
}

export class RankListGuild extends sceneItem('Rank/RankListGuild')<BoardRow> {
  override dataChange(row: BoardRow): void {
    showRank(this.rank, row);
    // `member` is optional in a row and only guildRow fills it, so this cell is meant for rows of
    // the guild board.
    this.x_member.text = `${T.CHENGYUAN}\n${row.member}`;
  }
}

export class RankAwardList extends sceneItem('Rank/RankAwardList')<AwardRow> {
  override dataChange(row: AwardRow): void {
    const { award, state, first } = row;
    showClaim(this.claim, {
      title: goalWords(row),
      award,
      state,
      // Claims the row given to this call of dataChange, so each redraw must hand over a new
      // callback.
      claim: () => getInstance('RankService').getGain(row),
    });
    showFirst(this, first);
    // Without a first player there is nobody to list, so the button that opens the list goes too.
    this.x_lookBtn.visible = first !== undefined;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_lookBtn) getInstance('ViewControl').addSmallPanel(makeView('RankCheck', this.data));
  }
}

export class RankCheckList extends sceneItem('Rank/RankCheckList')<FirstPassInfo & { rank: number }> {
  override dataChange(first: FirstPassInfo & { rank: number }): void {
    // These rows have no score, and the time of reaching the goal takes the line below the name.
    // The rank is not the server's: RankCheck numbers the rows by time.
    showRank(this.rank, { ...first, score: '', detail: `${T.SHIJIAN}: ${alltime(first.addTime, false, 3)}` });
  }
}
