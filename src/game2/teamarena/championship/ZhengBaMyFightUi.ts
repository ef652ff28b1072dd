/*
 * Shows the player's own duel with both line-ups, or a notice when he has none. The view keeps
 * just the id of the opponent it last asked for; players, pairings and winners are read from the
 * championship service at each redraw. A championship message first checks whether the opponent
 * has changed and then redraws, and the reply with the line-ups comes back as the same message.
 * The timer doesn't redraw, it merely lets the service fetch what it lacks.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { ArenaEmenyInfo1 } from '../../../game/arena/rival/ArenaEmenyInfo1.ts';
import { showDuelists } from '../../../game/common/duelists.ts';
import { type FacingTeam, showFacingTeams } from '../../../game/common/facingTeams.ts';
import type { Side } from '../../../game/common/TeamGrid.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { championshipDefence } from './lineup.ts';
import { duelistOf, showClosed } from './notices.ts';
import { ARENA_SHOP } from './shop.ts';
import { replayFrom } from './ZhengBaService.ts';

const season = () => getInstance2('ZhengBaService');

/** A player's team. A tap on one of its heroes shows his details. */
function teamOf(player: ArenaEmenyInfo1 | undefined): FacingTeam {
  if (!player) return { heroes: [], words: T.XUWEIYIDAI };
  // The place is taken from the index before empty entries are dropped, so gaps in the line-up
  // survive: hero, nothing, hero gives places 1 and 3.
  const heroes = player.getHeroList1().flatMap((entry, i) => {
    if (!entry.hero) return [];
    const hero = new HeroInfo(entry.hero);
    const look = () =>
      getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', { ...entry, hero: entry.hero! }));
    return { place: i + 1, icon: hero.getIcon(false), lv: hero.getLv(), look };
  });
  return { heroes, power: player.fight_num };
}

/** The side that has won the player's match in a stage; undefined until the stage is over. */
function winnerOf(stage: number): Side | undefined {
  const winners = season().rounds.getWinUserId(stage);
  if (!winners.length) return undefined;
  // The player is drawn on the left in the duel, so finding his id among the stage's winners means
  // 'left', and any other result means 'right'.
  return winners.includes(getInstance('UserDataModel').user_id) ? 'left' : 'right';
}

/** The player's match of the stage, or the one with which he went out. If he doesn't take part, it says why. */
export class ZhengBaMyFightUi extends sceneView('ZhengBa/ZhengBaMyFight') {
  /**
   * User id of the opponent last asked for; 0 stands for none, as in getEnemyUserId.
   */
  #opponent = 0;

  override init(): void {
    showTimeBox(this.timeBox, () => season().getTopTimeLab());
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHENGBA_MSG);
    TimeUtil.addTimer(this);
    // The line-up is asked for again, because the player may return from changing it.
    this.#opponent = 0;
    this.#askForOpponent();
  }
  override recvMsg(): void {
    // Must come before the redraw: for a new opponent getPlayerMsg drops the old one's data at
    // once, so his line-up isn't drawn again.
    this.#askForOpponent();
    this.refresh();
  }
  upDate(): void {
    season().keepUpToDate();
  }
  /** Asks for each opponent only once. */
  #askForOpponent(): void {
    const opponent = season().getEnemyUserId();
    // The reply to getPlayerMsg sends ZHENGBA_MSG, which leads back here through recvMsg. Without
    // this check each reply would trigger the next request without end.
    if (opponent === this.#opponent) return;
    this.#opponent = opponent;
    season().getPlayerMsg();
  }

  refresh(): void {
    const stage = season().getMyStage();
    const takesPart = stage === 'entrant';
    this.x_playerBox.visible = takesPart;
    this.x_challengeBtn.visible = stage === 'closed' || stage === 'tooFew';
    // An entrant gets undefined, meaning no notice at all, whereas 'closed' passes a blank text.
    const why = { closed: '', tooFew: T.CANSAIWANJIABUZU, onlooker: T.NINWUYUANBENJIE, entrant: undefined };
    showClosed(this.closed, why[stage]);
    if (takesPart) this.#showDuel();
  }
  #showDuel(): void {
    // Both are undefined until the line-ups have come; teamOf then gives a side without heroes and
    // with a placeholder text.
    const { myUser, enemyUser } = season().duel;
    const stage = season().getStageNum();
    // This may be a match from an earlier stage if the player has gone out. With stage 8 running
    // and his last match in stage 6, the box below appears and names stage 6.
    const match = season().rounds.getUserIdMaxData(stage);
    const winner = match && winnerOf(match.stage);
    // The replay exists only once the match has a winner; before that it stays undefined.
    const replay = match && winner && (() => season().fightHf(match.fightId, replayFrom.fights));
    this.x_matchBox.visible = match !== undefined && match.stage !== stage;
    this.x_matchLab.text = match ? T.ZHENGBASAIJIEDUAN[match.stage]! : '';
    showDuelists(this.duelists, { left: duelistOf(myUser), right: duelistOf(enemyUser), winner });
    showFacingTeams(this.teams, { left: teamOf(myUser), right: teamOf(enemyUser), winner, replay });
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_storeBtn) views.addPanel('ArenaShopControl', ARENA_SHOP);
    else if (target === this.x_recordBtn) views.addSmallPanel(makeView('ZhengBaRecordUi'));
    else if (target === this.x_challengeBtn) views.addPanel('HeroDmblControl', championshipDefence);
    else if (target === this.x_temaBtn) {
      // Outside a running championship getStageState gives undefined, so that case also ends in
      // the tip.
      if (season().getStageState()?.part === 'prepare') views.addPanel('HeroDmblControl', championshipDefence);
      else TipsControl.show(T.BUSHIZHUNBEIJIEGUAN);
    }
  }
}
registerView('ZhengBaMyFightUi', ZhengBaMyFightUi);
