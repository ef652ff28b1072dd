/*
 * Holds the championship's pop-ups: the lists of past fights and bets, the placing of a bet, and
 * the notices that open by themselves. The lists and the bet read the service, its rounds and its
 * bets, while the reminder of bets and the last eight get their players as data when opened.
 * Pop-ups bound to a stage check on the timer whether their moment has passed and then close
 * themselves. Rows of both lists go through `matchOf`, which joins a stored pairing with what the
 * rounds know about players and winners.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion, priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { costItems } from '../../../game/common/cost.ts';
import { showDuelRecord } from '../../../game/common/duelRecord.ts';
import { winnerSide } from '../../../game/common/facingTeams.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { Reminder } from '../../../game/common/Reminder.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showTopThree } from '../../../game/common/topThree.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { Contender } from './contenders.ts';
import { showCandidates } from './notices.ts';
import { oddsOf, payoutOf } from './odds.ts';
import { isOld, type News } from './Reminders.ts';
import type { OwnFight, Pairing } from './Rounds.ts';
import type { PastBet } from './ZhengBaBets.ts';
import { replayFrom } from './ZhengBaService.ts';

const season = () => getInstance2('ZhengBaService');
const bets = () => season().bets;

// ---- the player's fights and bets

/** A match as a row of the records: both players, the winner, and the stage. */
function matchOf({ userId1, userId2, stage }: Pairing & { stage: number }) {
  const sideOf = (userId: number) => {
    const player = season().rounds.getByUserIdData(userId);
    // A player whose data hasn't come leaves his side of the row blank instead of breaking the
    // list.
    if (!player) return {};
    const head = getInstance('LeadActorService').getHeadImage(player.fashion, player.sexId);
    return { name: player.name, head, frameId: player.frameId };
  };
  // The rounds keep the winners of a stage as one list, without saying whom they beat. The winner
  // of this match is the one of its two players who appears there; if neither does, 0 stands for
  // undecided.
  const winner = season()
    .rounds.getWinUserId(stage)
    .find((userId) => userId === userId1 || userId === userId2);
  return {
    title: T.ZHENGBASAIJIEDUAN[stage] ?? '',
    left: sideOf(userId1),
    right: sideOf(userId2),
    winner: winnerSide(winner ?? 0, userId1, userId2),
  };
}

class FightCell extends sceneItem('ZhengBa/ZhengBaRecordList')<OwnFight> {
  override dataChange(fight: OwnFight): void {
    // `replayFrom.fights` tells the service where the replay was started, so it can lead back to
    // this list.
    showDuelRecord(this.duel, { ...matchOf(fight), look: () => season().fightHf(fight.fightId, replayFrom.fights) });
    this.x_playback.label = T.ZHENGBA_REPLAY;
    this.x_awardBox.visible = false;
  }
}

class BetCell extends sceneItem('ZhengBa/ZhengBaRecordList')<PastBet> {
  override dataChange(bet: PastBet): void {
    const { ya, userId1, userId2, isWin, bei } = bet;
    showDuelRecord(this.duel, { ...matchOf(bet), bet: winnerSide(ya, userId1, userId2) });
    this.x_awardBox.visible = true;
    this.x_hdLab.text = isWin ? T.HUODE : T.SHIQV;
    const [stake] = costItems(bets().zhengba_invest);
    this.x_clearCostImg1.skin = stake?.smallIcon ?? '';
    // A won bet shows what it pays, a lost one the stake that is gone, hence odds of 1. A stake of
    // 100 at 2.3 reads 230 when won and 100 when lost.
    this.x_awardLab.text = digitalConversion(payoutOf(stake?.num ?? 0, isWin ? bei : 1));
  }
}

/** The player's fights in the running championship. */
export class ZhengBaRecordUi extends smallPanel('ZhengBa/ZhengBaRecord') {
  override initData(): void {
    this.addMessage(MsgCMD.ZHENGBA_MSG);
    this.x_title.text = T.GAME_RECORD;
    // Fills the list at once from what is known; later messages go through the same method, so a
    // fight decided meanwhile appears while the pop-up is open.
    this.recvMsg();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, FightCell, season().rounds.getWallArr(season().getStageNum()));
  }
}
registerView('ZhengBaRecordUi', ZhengBaRecordUi);

/** The player's bets on decided matches of the running championship. The list doesn't change while it is open. */
export class ZhengBaBettingUi extends smallPanel('ZhengBa/ZhengBaRecord') {
  override initData(): void {
    this.x_title.text = T.WZDFS_LAB8;
    this.x_list.emptyText = T.ZHENGBA_NO_BETS;
    EuiUtil.setListData(this.x_list, BetCell, bets().getBaBettingArr());
  }
}
registerView('ZhengBaBettingUi', ZhengBaBettingUi);

// ---- bets

/** Places a bet on one of the two candidates. The pop-up closes when bets close. */
export class ZhengBaXiaZhuUi extends smallPanel('ZhengBa/ZhengBaXiaZhu') {
  override addViewHandler(): void {
    TimeUtil.addTimer(this);
  }
  upDate(): void {
    if (!season().isBetting) this.cost();
  }
  override initData(): void {
    const [left, right] = bets().candidates;
    // Without both candidates there is nobody to bet on. The pop-up then gets no names and no
    // buttons that react.
    if (!left || !right) return;
    const [one, other] = bets().backers;
    // `one` and `other` are the numbers of backers, in the order of the candidates. With 300 and
    // 100 the odds are 1.3 and 4: 400 / 300 is cut to one decimal, and 400 / 100 is even.
    const odds = oddsOf(one, other);
    const faceOf = (it: typeof left) => ({
      name: nameWithServer({ serverId: it.server_id, name: it.pet_name }),
      sexId: it.sex_id,
      fashion: it.fashion,
      frameId: it.frameId,
      userLv: it.user_level,
      fightNum: it.fight_num,
    });
    const { leftOdds, rightOdds, leftBet, rightBet } = this.candidates;
    showCandidates(this.candidates, { left: faceOf(left), right: faceOf(right) });
    leftOdds.text = fillIn(T.ZHENGBA_BACKERS, [one, odds[0]]);
    rightOdds.text = fillIn(T.ZHENGBA_BACKERS, [other, odds[1]]);
    onTap(leftBet, () => this.#bet(left.user_id));
    onTap(rightBet, () => this.#bet(right.user_id));
    const [stake] = costItems(bets().zhengba_invest);
    this.x_stakeIcon.skin = stake?.smallIcon ?? '';
    this.x_stakeNum.text = priceNumber(stake?.num);
  }
  /**
   * Closes right after handing over the bet, without waiting for an answer. Whether the bet is
   * allowed is for `stake` to decide.
   */
  #bet(userId: number): void {
    bets().stake(userId);
    this.cost();
  }
}
registerView('ZhengBaXiaZhuUi', ZhengBaXiaZhuUi);

/** Reminds the player that bets on a stage's match are open. The pop-up closes when bets close. */
export class ZhengBaStakeTipUi extends smallPanel('ZhengBa/ZhengBaStakeTip')<News<readonly [Contender, Contender]>> {
  override addViewHandler(): void {
    TimeUtil.addTimer(this);
  }
  upDate(): void {
    // Judged by the age of the news, not by `isBetting`: if the server's clock is ahead, the
    // reminder arrives before the client counts bets as open, and it would close at once.
    if (isOld(this.data)) this.cost();
  }
  override initData({ players: [left, right] }: News<readonly [Contender, Contender]>): void {
    showCandidates(this.candidates, { left, right });
    onTap(this.x_btn, () => {
      // Closes itself first, then opens the challenge screen and, over it, the betting screen. The
      // order of the list decides which one ends up on top.
      this.cost();
      for (const it of ['ChallengeControl', 'ZhengBaStakeControl'] as const) getInstance('ViewControl').addPanel(it);
    });
  }
}
registerView('ZhengBaStakeTipUi', ZhengBaStakeTipUi);

// ---- pop-ups that come by themselves

/** Reminds the player that today is a championship. */
export class ZhengBaStarTipUi extends Reminder {
  constructor() {
    const { reminders } = season();
    super('ZhengBa/ZhengBaStarTip', {
      award: textSetting('zhengba_show'),
      notToday: {
        // A getter and a setter instead of a value, so that the tick box reads and writes the
        // setting kept by `reminders`.
        get: () => reminders.isNotToday,
        set: (isOn) => {
          reminders.isNotToday = isOn;
        },
      },
      go() {
        for (const it of ['ChallengeControl', 'ZhengBaControl'] as const) getInstance('ViewControl').addPanel(it);
      },
    });
    // Noted as soon as the pop-up is built, however the player closes it afterwards.
    reminders.startWasShown();
  }
}
registerView('ZhengBaStarTipUi', ZhengBaStarTipUi);

/** Shows the last eight players. The pop-up closes when their stage ends. */
export class ZhengBaTopEightUi extends smallPanel('ZhengBa/ZhengBaTopEight')<News> {
  override addViewHandler(): void {
    TimeUtil.addTimer(this);
  }
  upDate(): void {
    if (isOld(this.data)) this.cost();
  }
  override initData({ players }: News): void {
    // The boxes, heads, names, levels and powers are separate families of nodes, matched by index:
    // entry 2 of each belongs to `players[2]`.
    for (const [i, box] of family(this, 'x_playerBox').entries()) {
      const player = players[i];
      // With fewer than eight players the spare boxes are hidden, and the loop goes on so that the
      // later ones are reached too.
      box.visible = player !== undefined;
      if (!player) continue;
      const head = getInstance('LeadActorService').getHeadImage(player.fashion, player.sexId);
      family(this, 'x_head')[i]!.initHead(head, player.frameId);
      family(this, 'x_nameLab')[i]!.text = player.name;
      family(this, 'lvLabel')[i]!.text = fillIn(T.PLAYER_LEVEL, [player.userLv]);
      family(this, 'x_powerLab')[i]!.text = powerWords(player.fightNum);
    }
  }
}
registerView('ZhengBaTopEightUi', ZhengBaTopEightUi);

/** How the championship has ended, and when the next one is. */
export class ZhengBaEndRankUi extends smallPanel('ZhengBa/ZhengBaEndRank') {
  override initData(): void {
    this.x_txLab1.text = fillIn(T.XIAJIEKAIQI, [season().getStarDay()]);
    // Read once on opening, with no message to refresh it, so the new best three must be known to
    // the service before this pop-up is shown.
    showTopThree(this, season().threeRank);
  }
}
registerView('ZhengBaEndRankUi', ZhengBaEndRankUi);
