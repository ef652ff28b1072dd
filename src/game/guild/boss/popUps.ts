/** The pop-ups of the guild boss: awards for damage, the damage ranking, and the treasure with its chances. */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion, numberFixed } from '../../../core/numberFormats.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { GuildBossChallAwardListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showClaim } from '../../common/claimRow.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { Question } from '../../common/Question.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { ownEntryWithPower } from '../../common/rankRow.ts';
import { damageEntry } from './damageRank.ts';
import { type DamageAwardRow, GuildBossAwardConfig, type TreasureRow } from './tables.ts';

const bosses = () => getInstance('GuildBossService');

/** Opens the line-up for the boss. When it is saved, the service begins the fight. */
export const arrangeTeam = (): void => getInstance('FightDmblService').openDmblView(HeroDmblCMD.MPSLATTACK);

/** Asks whether to fight although another member is fighting the boss. */
export class GuildBossChallengingTip extends Question {
  constructor({ title, msg }: { title: string; msg: string }) {
    // Saying yes opens the same line-up that a tap on the fight button opens when nobody else is
    // at the boss.
    super('Guild/GuildBoss/GuildBossChallengingTip', { title, text: msg, yes: arrangeTeam });
  }
}
registerView('GuildBossChallengingTip', GuildBossChallengingTip);

/**
 * A row reads the damage and its state from the service only when its data is set. It therefore
 * follows a claim when GuildBossChallAward fills the list again.
 */
class GuildBossChallAwardList extends GuildBossChallAwardListBaseItem<DamageAwardRow> {
  override dataChange(row: DamageAwardRow): void {
    showClaim(this.claim, {
      title: fillIn(T.GUILD_BOSS_DAMAGE, [digitalConversion(row.needNum)]),
      award: row.award,
      progress: [bosses().userHarm, row.needNum],
      state: bosses().stateOf(row),
      // The service checks the damage once more: below needNum it sends no request.
      claim: () => bosses().receiveAward(row),
    });
  }
}

export class GuildBossChallAward extends smallPanel('Guild/GuildBoss/GuildBossChallAward') {
  override initData(): void {
    // getTaskAward puts claimed awards at the end, so a claim can change the order of the rows.
    // That is why recvMsg sets the whole list again and not a single row.
    this.x_list.setData(bosses().getTaskAward(), GuildBossChallAwardList);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_BOSS_TASK, MsgCMD.GUILD_BOSS_MSG);
  }
  override recvMsg(): void {
    this.initData();
  }
}
registerView('GuildBossChallAward', GuildBossChallAward);

export class GuildBossRank extends smallPanel('Guild/GuildBoss/GuildBossRank') {
  /**
   * Further pages are requested by the same call as the first. The rows gather in the service's
   * rankArr, and the board is given all of them on each message.
   */
  readonly #board = new RankBoard(this, { loadPage: () => bosses().getRankMsg() });

  override initData(): void {
    // Only asks for the ranking. Nothing is drawn until GUILD_BOSS_RANKMSG arrives and recvMsg
    // runs.
    bosses().getRankMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_BOSS_RANKMSG);
  }
  override recvMsg(): void {
    // Without an entry of his own in the ranking the player gets rank 0. His damage comes from
    // userHarm, so it is shown in either case.
    const own = ownEntryWithPower(bosses().getMyInfo()?.rank ?? 0, bosses().userHarm);
    this.#board.show(bosses().rankArr.map(damageEntry), own);
  }
}
registerView('GuildBossRank', GuildBossRank);

/** A chance as a percentage. `probability` is in hundredths of a percent. */
const chanceWords = (probability: number): string => `${numberFixed(Math.floor(probability) / 100, 2)}%`;

class GuildBossMoreList extends sceneItem('Guild/GuildBoss/GuildBossMoreList')<TreasureRow> {
  override dataChange({ award, probability }: TreasureRow): void {
    showAward(this.x_icon, award);
    // A probability of 1250.9 is cut to 1250 and becomes 12.5 percent; parts below a hundredth of
    // a percent are dropped, not rounded up.
    this.x_num.text = chanceWords(probability);
  }
}

/** Every treasure with its chance. */
export class GuildBossMore extends smallPanel('Guild/GuildBoss/GuildBossMore') {
  override initData(): void {
    // Takes the whole table, whatever the boss's level, while GuildBossTreaAward shows only the
    // rows whose range includes the current level.
    EuiUtil.setListData(this.x_list, GuildBossMoreList, Table.getAll('associationBossAwardConfig'));
  }
}
registerView('GuildBossMore', GuildBossMore);

/** Each boss that falls gives a draw. */
export class GuildBossTreaAward extends smallPanel('Guild/GuildBoss/GuildBossTreaAward') {
  override initData(): void {
    const { treasureNum, bosslv } = bosses();
    // Null means that no row's range from lvMin to lvMax, both included, holds this level; the
    // strip then gets no awards.
    const awards = GuildBossAwardConfig.getByLv(bosslv) ?? [];
    // The strip takes one string, so the awards of all rows are joined by '#', which also
    // separates entries in other table strings.
    this.x_list.show(awards.map(({ award }) => award).join('#'));
    this.x_numLab.text = treasureNum;
    this.x_red.visible = treasureNum > 0;
    paintButton(this.x_btn, treasureNum > 0 ? 'yellow' : 'grey');
    // The grey button can be tapped too: drawTreasure then tells the player that there is nothing
    // to draw and sends no request.
    onTap(this.x_btn, () => bosses().drawTreasure());
    onTap(this.x_more, () => getInstance('ViewControl').addSmallPanel(makeView('GuildBossMore')));
  }
  override addViewHandler(): void {
    // Both the draws and the boss's level can change while the pop-up is open, and the level
    // decides which treasures are listed.
    this.addMessage(MsgCMD.GUILD_BOSS_TREA, MsgCMD.GUILD_BOSS_MSG);
  }
  override recvMsg(): void {
    this.initData();
  }
}
registerView('GuildBossTreaAward', GuildBossTreaAward);
