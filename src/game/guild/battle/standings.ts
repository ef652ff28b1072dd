/** The pop-ups with who meets whom, the rankings, and what a good place wins. */

import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { RankAssociationWarInfo, RankAssociationWarUserInfo, Row } from '../../../schema/types.ts';
import { GuildBattleRankAwardItemBaseItem } from '../../../ui/cells.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { powerWords } from '../../common/powerWords.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import {
  nameWithServer,
  ownEntry,
  RankCell,
  type RankEntry,
  type RankNodes,
  showRank,
  showRankAwards,
} from '../../common/rankRow.ts';
import { showTabs } from '../../common/tabList.ts';
import { untilTold } from '../../common/untilTold.ts';
import { gradeName, ranked } from './GuildBattleRecords.ts';
import type { Pairing } from './GuildBattleService.ts';
import type { Tier } from './grades.ts';
import { type GuildBattleFightInfo, guildName } from './sides.ts';

/**
 * Looked up at each call, so loading this module doesn't need the service to be registered yet.
 */
const battle = () => getInstance('GuildBattleService');
const records = () => getInstance('GuildBattleRecords');

// ---- who meets whom

class PairingCell extends sceneItem('GuildBattle/GuildBattleBattleItem')<Pairing> {
  override dataChange(pairing: Pairing): void {
    showPairing(this.pairing, pairing);
  }
}

/**
 * Fills both the cells of the list and the box of the player's own guild. `teamData2` may be
 * missing: the other side then shows `T.WU`, `T.LUN_KONG` and 0 points, as `detailOf` takes an
 * undefined guild.
 */
function showPairing(nodes: PairingCell['pairing'], { teamData1, teamData2 }: Pairing): void {
  const detailOf = (guild?: GuildBattleFightInfo) =>
    `${T.GUILDBATTLE36}：${guild ? battle().getGuildIntegral(guild.id) : 0}`;
  nodes.ownMark.text = teamData1.icon;
  nodes.ownName.text = guildName(teamData1);
  nodes.ownDetail.text = detailOf(teamData1);
  nodes.otherMark.text = teamData2?.icon ?? T.WU;
  nodes.otherName.text = teamData2 ? guildName(teamData2) : T.LUN_KONG;
  nodes.otherDetail.text = detailOf(teamData2);
}

/** The day's pairings, that of the player's guild first. */
export class GuildBattleBattleList extends smallPanel('GuildBattle/GuildBattleBattleList') {
  /**
   * Runs again on every message, so the visibility is set both ways: a box filled earlier must
   * disappear once `myList` is undefined.
   */
  override initData(): void {
    const { battleList, myList } = battle().getFightListArr();
    this.x_myListBox.visible = myList !== undefined;
    if (myList) showPairing(this.pairing, myList);
    EuiUtil.setListData(this.x_b_list, PairingCell, battleList);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDBATTLE_GETMSG);
  }
  /** Midnight brings the next pairings. */
  override recvMsg(): void {
    this.initData();
  }
}
registerView('GuildBattleBattleList', GuildBattleBattleList);

// ---- awards

type Grade = Readonly<Row<'factionGradingLvConfig'>>;

class GradeCell extends GuildBattleRankAwardItemBaseItem<{ grade: Grade; award: string }> {
  override dataChange({ grade, award }: { grade: Grade; award: string }): void {
    this.x_myRankImg.skin = grade.icon;
    this.x_myRank.skin = grade.image;
    this.x_rankLab.text = grade.exp;
    this.x_list.show(award, { most: 4 });
  }
}

/** The awards for reaching a grade, and for ending the season in it. */
export class GuildBattleRankAward extends smallPanel('GuildBattle/GuildBattleRankAward') {
  /**
   * The tab values are column names of the grade's row, so `#fill` can read the award with
   * `grade[kind]`. Another name here needs a column of that name.
   */
  readonly #tabs = new TabRow(family(this, 'x_btn'), ['awardFirst', 'award'] as const, {
    onChange: () => this.#fill(),
  });

  override initData(): void {
    this.#fill();
  }
  #fill(): void {
    const kind = this.#tabs.chosen;
    // Shows the table's last grade first. `toReversed` makes a copy; reversing in place would turn
    // the array that `Table` hands out.
    const grades = Table.getAll('factionGradingLvConfig').toReversed();
    this.x_l_tips.text = kind === 'award' ? T.GUILDBATTLE_SEASON_AWARD : T.GUILDBATTLE41;
    this.x_l_list.setData(
      grades.map((grade) => ({ grade, award: grade[kind] })),
      GradeCell,
    );
  }
}
registerView('GuildBattleRankAward', GuildBattleRankAward);

/** The awards for feats, by the tier of the guild. */
export class GuildBattleGradeAward extends smallPanel('GuildBattle/GuildBattleGradeAward') {
  override initData(): void {
    const [tiers, own] = [battle().tiers(), battle().getLvConfig()];
    this.x_now.text = own?.name ?? T.GUILDBATTLE_NO_GRADE;
    // Opens the tier of the guild's own level. With own level 3 that is the tier whose `lv` is 3;
    // without a grade, or if no tier has the level, it is the first. With no tiers at all, nothing
    // is opened.
    const open = tiers.find(({ lv }) => lv === own?.lv) ?? tiers[0];
    if (open) this.#open(open, tiers);
  }
  /**
   * Choosing a tab calls this method again with the other tier, so tabs and awards are drawn
   * together and no field has to remember the open tier.
   */
  #open(tier: Tier, tiers: readonly Tier[]): void {
    showTabs(this.x_dwPanel, tiers, {
      open: tier,
      words: ({ name }) => name,
      onChange: (other) => this.#open(other, tiers),
    });
    showRankAwards(
      this.x_list,
      tier.data.map(({ min: from, max: to, award }) => ({ from, to, award })),
    );
  }
}
registerView('GuildBattleGradeAward', GuildBattleGradeAward);

// ---- rankings

type GuildEntry = RankEntry & { grade: string };

/**
 * Turns a guild into a row of the shared ranking. The fields of a person stay 0, since a guild has
 * none. Score, grade name and sign all come from `rankNum`; points without a grade give an empty
 * sign.
 */
const guildEntry = (guild: Omit<RankAssociationWarInfo, 'grading'>): GuildEntry => ({
  rank: guild.rank,
  userId: 0,
  name: nameWithServer(guild),
  fashion: 0,
  sexId: 0,
  frameId: 0,
  score: guild.rankNum,
  detail: `${gradeName(guild.rankNum)}  ${powerWords(guild.fightNum)}`,
  grade: battle().getLvConfig(guild.rankNum)?.icon ?? '',
});

/** A guild has the sign of its grade in place of a head. */
function showGuild(nodes: RankNodes, entry: GuildEntry): void {
  // Goes first, so that the sign set below is what stays in the head.
  showRank(nodes, entry);
  nodes.head.initHead('', 0, false, undefined, undefined, entry.grade);
}

class GuildCell extends RankCell {
  override dataChange(entry: GuildEntry): void {
    showGuild(this.rank, entry);
  }
}

/** The guilds by their points. */
export class GuildBattleRank extends smallPanel('GuildBattle/GuildBattleRank') {
  readonly #board = new RankBoard<GuildEntry>(this, {
    cell: GuildCell,
    // Returns no rows: the answer is announced by a message, and `recvMsg` then draws what the
    // records hold.
    loadPage: (page) => records().getRankMsg(page),
  });

  override initData(): void {
    this.x_guildHead.text = T.MENPAIMINGCHENG;
  }
  /**
   * Listens before it asks, so no answer is missed. The page count is reset before page 1 is
   * requested, as the records outlive the pop-up and may have counted pages at an earlier opening.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.BATTLE_RANK_GETMSG);
    this.addMessage(MsgCMD.GUILDBATTLE_GETMSG);
    // The sect tournament opens this pop-up, too: the guild's points may be missing, or from before the last battle.
    battle().getMsg();
    records().initPageNum();
    records().getRankMsg(1);
  }
  /**
   * Serves both messages, whichever comes first, and redraws everything from the records and the
   * service.
   */
  override recvMsg(): void {
    const { rows, next } = records().getBattleRank();
    const own = guildEntry(records().getMyAssMsg());
    this.#board.show(rows.map(guildEntry), own, next);
    showGuild(this.own, own);
    // Head, detail and score depend on the guild's points, which may not have been told yet when
    // the ranking arrives.
    untilTold(() => battle().told.isKnown, this.own.head, this.own.detail, this.own.score);
  }
}
registerView('GuildBattleRank', GuildBattleRank);

/** A member's row in the ranking. His looks are known only if he defends a city. */
function memberEntry({ userId, niceName: name, rank, star, rankNum: score }: RankAssociationWarUserInfo): RankEntry {
  // A member without a city has no defender entry; the empty object then lets both looks fall back
  // to 1.
  const { fashion = 1, sexId = 1 } = battle().defenderOf(userId) ?? {};
  return { rank, userId, name, fashion, sexId, frameId: 0, score, detail: T.GUILDBATTLE_STARS + star };
}

/** The members of both guilds by their feats. */
export class GuildBattleRanking extends smallPanel('GuildBattle/GuildBattleRanking') {
  /**
   * The tab values are the keys under which the records keep the two rankings; the same key goes
   * to `membersOf`, `isRead` and `getFeatsMsg`.
   */
  readonly #tabs = new TabRow(family(this, 'x_btn'), [ranked.enemyMembers, ranked.ownMembers], {
    onChange: () => this.#change(),
  });
  readonly #board = new RankBoard(this, {
    loadPage: (page) => {
      // At midnight, the other tab begins anew, too.
      if (page === 1) records().initPageNum();
      records().getFeatsMsg(this.#tabs.chosen, page);
    },
  });

  /**
   * Sends no request itself: after the reset, `recvMsg` draws what there is and asks for page 1 if
   * the chosen tab is unread.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.BATTLE_FEATS_GETMSG);
    records().initPageNum();
    this.recvMsg();
  }
  /**
   * Scrolls up before drawing, so the other guild's list doesn't open at the place where this one
   * was left.
   */
  #change(): void {
    this.#board.toTop();
    this.recvMsg();
  }
  override recvMsg(): void {
    const { rank, rankNum, star } = records().standing;
    const own = { ...ownEntry(rank, rankNum), detail: T.GUILDBATTLE_STARS + star };
    const { rows, next } = records().membersOf(this.#tabs.chosen);
    this.#board.show(rows.map(memberEntry), own, next);
    // Loads a tab when it is first shown. The check also ends the cycle: the answer calls
    // `recvMsg` again, and without it each answer would send the next request.
    if (!records().isRead(this.#tabs.chosen)) records().getFeatsMsg(this.#tabs.chosen, 1);
  }
}
registerView('GuildBattleRanking', GuildBattleRanking);
