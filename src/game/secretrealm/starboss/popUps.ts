/** The star-picking boss's ranking with its awards, and who has cleared a tier with which heroes. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { BraveTrialCombatZhaiXingInfo, RankGeneralInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { TabRow } from '../../common/choice.ts';
import { showClearRecord } from '../../common/clearRecord.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { nameWithServer, ownEntryWithServer, type RankEntry, showRankAwards } from '../../common/rankRow.ts';
import { HeroInfo } from '../../hero/HeroInfo.ts';

/**
 * The accessors look the services up at each call, so loading this module doesn't need them to
 * exist yet.
 */
const boss = () => getInstance('ZhaiXingQiTanService');
const challenges = () => getInstance('ZhaiXingQiTanChallangeService');

/** `tiers` is below 0 for a player who has cleared all of them. */
const clearedWords = (tiers: number): string => fillIn(T.STAR_BOSS_CLEARED, [tiers < 0 ? boss().getMaxTier() : tiers]);
/**
 * Turns a row of the server's ranking into one for the board. A negative rankData comes out as the
 * full number of tiers. The spread stands first, so that the name with its server replaces any
 * name the row brought.
 */
const entryOf = ({ rankData, ...row }: RankGeneralInfo): RankEntry => ({
  ...row,
  score: clearedWords(rankData),
  name: nameWithServer(row),
});

export class ZhaiXingQiTanRankUI extends smallPanel('ZhaiXingQiTan/ZhaiXingQiTanRank') {
  readonly #board = new RankBoard(this, { loadPage: (page) => boss().getRankMsg(page) });

  override initData(): void {
    // Both pages are filled right here, and a tab only changes which of the two is visible.
    new TabRow(family(this, 'x_tab'), [this.x_ranking, this.x_awards], {
      onChange: (page) => {
        for (const it of [this.x_ranking, this.x_awards]) it.visible = it === page;
      },
    });
    showRankAwards(
      this.x_awardList,
      Table.getAll('zhaixingRankConfig').map(({ minRank: from, maxRank: to, award }) => ({ from, to, award })),
    );
    // The player's own entry and the rows appear when recvMsg runs on ZHAIXINGQITAN_RANKMSG. For
    // further pages the board calls loadPage.
    boss().getRankMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHAIXINGQITAN_RANKMSG);
  }
  override recvMsg(): void {
    const { userRank, tier, hasClearedAll } = boss();
    // The player's tier is the one still to be cleared, so tier 20 counts as 19 cleared. Math.max
    // keeps tier 0 from becoming -1, which clearedWords would take for the whole tower; that value
    // is passed only when hasClearedAll is set.
    const cleared = clearedWords(hasClearedAll ? -1 : Math.max(0, tier - 1));
    const { rows, next } = boss().rankArr;
    this.#board.show(rows.map(entryOf), ownEntryWithServer(userRank, cleared), next);
  }
}
registerView('ZhaiXingQiTanRankUI', ZhaiXingQiTanRankUI);

class ZhaiXingHeroIconIteamUi extends sceneItem('ZhaiXingQiTan/ZhaiXingHeroIconIteam')<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    this.x_icon.skin = hero.getIcon(false);
    this.x_lvRunTime.rushFntHBox(this.x_lvBox, hero.getLv(), FntCMD.PROP_WHITE, FntCMD.BOTTOM, FntCMD.RIGHT);
    const { heroId } = hero;
    onTap(this.x_icon, () =>
      getInstance('ViewControl').addSmallPanel(makeView('HeroAttPanelUi', { heroId, isConfig: true })),
    );
  }
}

class ZhaiXingQiTanRecordListUI extends sceneItem(
  'ZhaiXingQiTan/ZhaiXingQiTanRecordList',
)<BraveTrialCombatZhaiXingInfo> {
  override dataChange({ niceName: name, fightNum: power, serverId, ...record }: BraveTrialCombatZhaiXingInfo): void {
    showClearRecord(this.record, { ...record, power, name: nameWithServer({ serverId, name }) });
    // A type that has no entry in the texts leaves the title blank.
    this.record.title.text = T.STAR_BOSS_RECORDS[record.type] ?? '';
    // The heroes are kept apart from the record and are looked up by its user; without any, the
    // list is empty. Each one is given the record's userId, which overrides one of its own.
    const heroes = challenges().getDataByUserId(record.userId) ?? [];
    EuiUtil.setListData(
      this.x_heroList,
      ZhaiXingHeroIconIteamUi,
      heroes.map((hero) => new HeroInfo({ ...hero, userId: record.userId })),
    );
  }
}

/** Notable clears of a tier. */
export class ZhaiXingQiTanRecordUI extends smallPanel('ZhaiXingQiTan/ZhaiXingQiTanRecord') {
  /**
   * Shows combatRecord as it is when the panel opens. No message handler is added here, so the
   * records have to be there beforehand.
   */
  override initData(): void {
    this.x_list.emptyText = T.STAR_BOSS_NO_RECORD;
    EuiUtil.setListData(this.x_list, ZhaiXingQiTanRecordListUI, challenges().combatRecord);
  }
}
registerView('ZhaiXingQiTanRecordUI', ZhaiXingQiTanRecordUI);
