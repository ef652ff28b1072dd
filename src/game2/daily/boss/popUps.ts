/*
 * Three small panels of the boss challenge: a paged ranking, the awards for the number of
 * challenges, and the details of a skill. The first two read their figures from `bossChallenge()`
 * whenever they draw, and draw again when one of the messages from `addViewHandler` arrives, so a
 * request needs no callback here. The ranking serves two cases, told apart by its data: a boss's
 * row, or nothing for the total. The skill panel draws once from the row it is given.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import {
  bandOf,
  nameWithServer,
  ownEntryWithServer,
  type RankBand,
  type RankEntry,
  showRankAwards,
} from '../../../game/common/rankRow.ts';
import type { SkillRow } from '../../../game/hero/SkillConfig.ts';
import type { RankActivityChallengeInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { getHtmlText } from '../../../ui/tools/colouredText.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { bossChallenge, type PreviewAward } from './ChallengeTrialService.ts';
import type { Ranking } from './Rankings.ts';
import { type BossRow, scoresOf, shareOf, sumOf } from './scores.ts';
import { rankWords } from './words.ts';

const hurtWords = (hurt: number): string => T.SHANGHAIMAOHAO + digitalConversion(hurt);

/**
 * `hurt` goes on only as words in `detail`, and `integral` under the name `score`. `name` must
 * follow the spread, so that the name with the server wins over one in the row.
 */
const entryOf = ({ hurt, integral: score, ...row }: RankActivityChallengeInfo): RankEntry => ({
  ...row,
  score,
  name: nameWithServer(row),
  detail: hurtWords(hurt),
});

/** The total ranking with its awards, or with a boss as data, the ranking for that boss. */
export class ChallengeTrialRank extends smallPanel('ChallengeTrial/ChallengeTrialRank')<BossRow | undefined> {
  /**
   * Read once when the panel is made, so that pages, scores and awards all belong to the same
   * activity; 0 if there is none.
   */
  readonly #activityId = bossChallenge().activityId ?? 0;
  readonly #board = new RankBoard(this, { loadPage: (page) => this.#load(page) });

  override initData(boss: BossRow | undefined): void {
    this.x_title.text = boss ? T.CHALLENGETRIAL_LAB6 : T.CHALLENGETRIAL_TOTAL;
    this.x_tips.text = T.CHALLENGETRIALRANK_1;
    this.x_tips2.text = T.CHALLENGETRIALRANK_2;
    this.x_tips3.text = T.CHALLENGETRIALRANK_3;
    // The second tab leads to the awards, which `recvMsg` fills only for the total ranking.
    this.x_btn2.visible = boss === undefined;
    new TabRow(family(this, 'x_btn'), [this.x_rank_l, this.x_rank_r], {
      onChange: (page) => {
        for (const it of [this.x_rank_l, this.x_rank_r]) it.visible = it === page;
      },
    });
    // Draws what is already held before asking for page 1, so that the panel needn't wait for the
    // reply to show something.
    this.recvMsg();
    this.#load(1);
  }
  #load(page: number): void {
    const { rankings } = bossChallenge();
    if (this.data) rankings.getNowRankMsg(this.#activityId, this.data.type, page);
    else rankings.getRankMsg(this.#activityId, page);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.CHALLENGE_TRIAL_RANK_GET_MSG);
    this.addMessage(MsgCMD.CHALLENGE_TRIAL_NOW_RANK_GET_MSG);
  }
  override recvMsg(): void {
    const { rankings } = bossChallenge();
    const all = bossChallenge().scores(this.#activityId);
    // For a boss, only his scores count, in all difficulties: 30 points in one and 50 in another
    // make 80. For the total, the scores of all bosses are added up.
    const scores = this.data ? scoresOf(all, this.data.type) : all;
    const ranking = this.data ? rankings.ofBoss(this.#activityId, this.data.type) : rankings.total(this.#activityId);
    const own = {
      ...ownEntryWithServer(ranking.rank, sumOf(scores, 'grade')),
      detail: scores.length ? hurtWords(sumOf(scores, 'hurtVal')) : T.CHALLENGETRIAL_LAB14,
    };
    // The server's list may be some minutes old. The player's row in it shows his present score, like the row below it.
    const isOld = ({ userId }: RankEntry) => scores.length > 0 && userId === own.userId;
    // The player's row keeps the rank from the list, so that it fits its place there, and takes
    // the rest from `own`. Without any scores the row stays as the server sent it, because `own`
    // would show 0 points.
    const entries = ranking.pages.rows.map(entryOf).map((it) => (isOld(it) ? { ...own, rank: it.rank } : it));
    this.#board.show(entries, own, ranking.pages.next);
    if (!this.data) this.#showAwards(ranking, rankWords(ranking.rank, scores.length > 0));
  }

  /** Shows the awards by rank. Their bands are percentages of all ranked players. */
  #showAwards({ rank, count }: Ranking, words: string): void {
    const bands = bossChallenge()
      .rowsOf('activityChallengeRankConfig', this.#activityId)
      .map(
        ({ start: from, end: to, award }): RankBand => ({
          from,
          to,
          award,
          words: fillIn(T.CHALLENGETRIALRANK_BAND, [to]),
        }),
      );
    // Without the number of ranked players, the player's band isn't known.
    const own = rank > 0 && count ? bandOf(bands, shareOf(rank, count)) : undefined;
    showRankAwards(this.x_r_list, bands);
    // The words of the player's band come before those of his rank. Rank 3 of 40 is 7.5 %, which
    // `shareOf` rounds up to 8, so a band from 6 to 10 would be his, and its words name only the
    // upper end, 10.
    this.x_m.text = own?.words ?? words;
    this.x_list.show(own?.award);
  }
}
registerView('ChallengeTrialRank', ChallengeTrialRank);

class ChallengeTrialLookItem extends sceneItem('ChallengeTrial/ChallengeTrialLookItem')<PreviewAward> {
  /**
   * Progress and state are asked from the service at each change of data, and not kept in the row,
   * so setting the list again is enough to refresh them.
   */
  override dataChange(row: PreviewAward): void {
    showClaim(this.claim, {
      title: row.text,
      award: row.award,
      progress: [bossChallenge().getCnumber(), row.num],
      state: bossChallenge().awardState(row),
      claim: () => bossChallenge().drawAward(row),
    });
  }
}

/** Awards for the number of challenges. */
export class ChallengeTrialLook extends smallPanel('ChallengeTrial/ChallengeTrialLook') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.CHALLENGE_TRIAL_DRAW_SUCCESS);
    // A fight in the background may end while the pop-up is open, and count for an award.
    this.addMessage(MsgCMD.CHALLENGE_TRIAL_SUCCESS);
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, ChallengeTrialLookItem, bossChallenge().getLookAward());
  }
}
registerView('ChallengeTrialLook', ChallengeTrialLook);

/**
 * Types count from 1, so type 2 gives `SKILL_LOGIC2`; a type outside 1 to 4 gives an empty text.
 */
const logicNames = (type: number): string =>
  [T.SKILL_LOGIC1, T.SKILL_LOGIC2, T.SKILL_LOGIC3, T.SKILL_LOGIC4][type - 1] ?? '';

/** The details of a boss's skill. */
export class ChallengeTrialSkill extends smallPanel('ChallengeTrial/ChallengeTrialSkill')<SkillRow> {
  override initData({ icon, name, text, castType, skillLogic }: SkillRow): void {
    // Ids without a row in the table drop out, and the first one left counts: of 7 and 9, if 7 has
    // no row, the row of 9 is taken. If none is left, `logic` is undefined and its text stays
    // empty.
    const [logic] = ParseData1(skillLogic).flatMap((id) => Table.get('skillLogicConfig', id) ?? []);
    this.x_icon.skin = icon;
    this.x_name.text = name;
    this.x_info.markup = getHtmlText(text);
    this.x_type.text = [T.SKILL_TYPE1, T.SKILL_TYPE2, T.SKILL_TYPE3][castType - 1] ?? '';
    this.x_type1.text = logic ? logicNames(logic.type) : '';
  }
}
registerView('ChallengeTrialSkill', ChallengeTrialSkill);
