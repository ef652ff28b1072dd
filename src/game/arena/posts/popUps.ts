/*
 * Draws the pop-ups around the contest for posts: the awards, the challenges that a post has seen,
 * and the statistics of one of those fights. The award panel reads its data from OfficePostService
 * again at each message, while the records and the report are handed over when their panel opens.
 * A record's button passes the record back to the service through warReportInfo. The panels are
 * registered by name; the row classes stay private to their lists.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { PostReportInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { TallyRow } from '../../battlestage/results/FightHitInfoUi.ts';
import { TabRow } from '../../common/choice.ts';
import { showClaim } from '../../common/claimRow.ts';
import { powerWords } from '../../common/powerWords.ts';
import { ArenaHeroItem } from '../rival/cells.ts';
import type { Post, StarAward } from './rules.ts';
import { showPlayerHead } from './seat.ts';
import type { ReportEntry, WarReport } from './warReport.ts';

const MONTH_DAY_TIME = 4;

const posts = () => getInstance('OfficePostService');

class OfficePostAwardItem extends sceneItem('OfficePost/OfficePostAwardItem')<StarAward> {
  override dataChange(row: StarAward): void {
    // The same call serves as claim and as explain, so the service decides what a tap on this row
    // leads to.
    const claim = () => posts().award(row.id);
    showClaim(this.claim, {
      title: fillIn(T.POST_STAR_GOAL, [row.starNum]),
      award: row.award,
      progress: [posts().getTotleStar(), row.starNum],
      state: posts().awardState(row),
      claim,
      explain: claim,
    });
  }
}

class OfficePostAwardItem2 extends sceneItem('OfficePost/OfficePostAwardItem2')<Post> {
  override dataChange({ titleShow, award }: Post): void {
    this.x_titleImg.skin = titleShow;
    this.x_list.show(award);
  }
}

/** What stars give, and what each post gives at the end of the season. */
export class OfficePostAward extends smallPanel('OfficePost/OfficePostAward') {
  /**
   * A change of tab runs the same refresh as a message, which is how the visible page follows the
   * chosen tab.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['stars', 'posts'], { onChange: () => this.recvMsg() });

  override initData(): void {
    // These rows come straight from a config table that the messages don't touch, so they are
    // listed once here and not in recvMsg.
    EuiUtil.setListData(this.x_list2, OfficePostAwardItem2, Table.getAll('postConfig'));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.OFFICEPOST_GET_AWARD, MsgCMD.OFFICEPOST_GETMSG, MsgCMD.OFFICEPOST_FIGHT);
  }
  override recvMsg(): void {
    this.x_starPage.visible = this.#tabs.chosen === 'stars';
    this.x_postPage.visible = this.#tabs.chosen === 'posts';
    // Only the star awards are claimed in this panel, so the other tab never gets a dot.
    this.#tabs.showDots((tab) => tab === 'stars' && posts().redHandler());
    // The star list is filled even while its page is hidden, so that it is up to date when the
    // player turns to it.
    EuiUtil.setListData(this.x_list1, OfficePostAwardItem, posts().getAward());
  }
}
registerView('OfficePostAward', OfficePostAward);

/**
 * The post is added to the server's record because warReportInfo needs both.
 */
type ChallengeRecord = PostReportInfo & { postId: number };

class OfficePostChallengeRecordItem extends sceneItem('OfficePost/OfficePostChallengeRecordItem')<ChallengeRecord> {
  override dataChange(record: ChallengeRecord): void {
    // ArenaHeroItem takes rows that hold a hero, so the bare heroes are wrapped.
    const team = record.backFightHeroModel.map((hero) => ({ hero }));
    showPlayerHead(this.x_headIcon, record);
    this.x_name.text = record.name;
    this.x_power.text = powerWords(record.fightNum);
    this.x_time.text = alltime(record.time, false, MONTH_DAY_TIME);
    this.x_result.text = record.isSucceed ? T.POST_TAKEN : T.POST_HELD;
    // isSucceed is a number, seen from the challenger's side: 0 means that the post was held.
    paintEnough(this.x_result, record.isSucceed !== 0);
    EuiUtil.setListData(this.x_list, ArenaHeroItem, team);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) posts().warReportInfo(this.data.postId, this.data);
  }
}

export class OfficePostChallengeRecord extends smallPanel('OfficePost/OfficePostChallengeRecord')<ChallengeRecord[]> {
  override initData(records: ChallengeRecord[]): void {
    this.x_list1.emptyText = T.OFFICE3;
    EuiUtil.setListData(this.x_list1, OfficePostChallengeRecordItem, records);
  }
}
registerView('OfficePostChallengeRecord', OfficePostChallengeRecord);

class OfficePostWarReportItem extends TallyRow<ReportEntry> {
  override dataChange(entry: ReportEntry): void {
    // A report carries only the hero's id; the rest of the hero comes from this client's own
    // table.
    this.show(Table.get('heroConfig', entry.heroId), entry);
  }
}

/** The statistics of another player's fight. */
export class OfficePostWarReport extends smallPanel('Win/FightHitInfo')<WarReport> {
  override initData(report: WarReport): void {
    const onChange = (side: keyof WarReport) => EuiUtil.setListData(this.x_list, OfficePostWarReportItem, report[side]);
    const tabs = new TabRow(family(this, 'x_tab'), ['attackers', 'defenders'] as const, { onChange });
    tabs.showWords(T.POST_SIDES);
    // Fills the list for the tab chosen at the start; later changes come through the tab row.
    onChange(tabs.chosen);
  }
}
registerView('OfficePostWarReport', OfficePostWarReport);
