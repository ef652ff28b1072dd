/*
 * Draws the guild boss's page from the state that GuildBossService holds, and turns taps into
 * pop-ups, a line-up or the return to a running fight. The view keeps no boss data of its own:
 * opening it asks the service for the current state, and the messages it listens to make it read
 * the service again and redraw everything. Messages about a pressed skill are handled first and
 * cause no redraw. The control registered at the end passes on the service's red state.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { hidePressedSkill, showPressedSkill, showSkills } from '../pressedSkill.ts';
import { arrangeTeam } from './popUps.ts';
import { type BossRow, bossOfLevel, getBossSkill } from './tables.ts';

/**
 * Width of the hit point bar for an unhurt boss; #showHp scales down from it.
 */
const HP_BAR = 420;
/**
 * Level for which the boss's skills are looked up. A skill without a row for it is shown by its
 * first row in the table.
 */
const FIRST_LEVEL = 1;

const bosses = () => getInstance('GuildBossService');

/** The guild's boss, with its hit points and the button that leads to the fight. */
export class GuildBossUi extends sceneView('Guild/GuildBoss/GuildBoss') {
  override init(): void {
    bosses().isGuildBossView = true;
    this.x_tsLab.text = T.CHALLENGING;
    this.x_msg1.text = '';
    const boxes = [this.x_ts0Box, this.x_ts1Box, this.x_chellingBox, this.x_lastRecBox, this.x_howmanyBox];
    for (const box of boxes) box.visible = false;
    hidePressedSkill(this);
    this.#show();
  }
  override addViewHandler(): void {
    const events = [
      MsgCMD.GUILD_BOSS_MSG,
      MsgCMD.GUILD_BOSS_SKILL_DOWN,
      MsgCMD.GUILD_BOSS_SKILL_UP,
      MsgCMD.GUILD_BOSS_TASK,
    ];
    this.addMessage(...events, MsgCMD.GUILD_BOSS_TREA, MsgCMD.GUILD_MSGALL);
    TimeUtil.addTimer(this);
    // Follows addMessage, so that a message caused by the answer finds the view listening.
    bosses().getMsg();
  }
  override removeViewHandler(): void {
    bosses().isGuildBossView = false;
  }
  override recvMsg(...received: Received): void {
    if (!showPressedSkill(this, ...received)) this.#show();
  }
  upDate(now: number): void {
    // Stops at 0 once `now` has passed overTime. #show calls this too, so the text is right
    // without waiting for the next tick.
    this.x_msg1.text = time(Math.max(0, bosses().overTime - now));
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // Done before the target is examined, so every tap that arrives here puts away a pressed
    // skill, also one that hits no button.
    hidePressedSkill(this);
    if (target === this.x_challengeAward) views.addSmallPanel(makeView('GuildBossChallAward'));
    else if (target === this.x_rank) views.addSmallPanel(makeView('GuildBossRank'));
    else if (target === this.x_treasure) views.addSmallPanel(makeView('GuildBossTreaAward'));
    else if (target === this.x_fight) this.#fight();
  }
  /**
   * The order of the checks matters. isFight(true) refuses first and tells the player why. A
   * running fight is reopened before isAway is asked, so he can return to it even then. If
   * somebody else is at the boss, a question comes first, and its yes calls the same arrangeTeam
   * as the last branch.
   */
  #fight(): void {
    const fights = getInstance('FightControl');
    const views = getInstance('ViewControl');
    if (!bosses().isFight(true)) return;
    if (fights.getFightService(FightCMD.GUILD_BOSS).isFighting) fights.openFight(FightCMD.GUILD_BOSS);
    else if (bosses().isAway) TipsControl.show(T.GUILD_BOSS_AWAY);
    else if (bosses().isChallengeUser()) {
      views.addSmallPanel(makeView('GuildBossChallengingTip', { title: T.TISHI, msg: T.GUILD_BOSS_TX2 }));
    } else arrangeTeam();
  }

  /**
   * bossHp() may be null, and a level may have no row in the table. The bar, or the name, picture
   * and skills, then keep what they showed before; the boxes around the hit points are hidden.
   */
  #show(): void {
    const service = bosses();
    const boss = bossOfLevel(service.bosslv);
    const hp = service.bossHp();
    this.x_awardList.show(service.association_boss_show);
    this.x_awardred.visible = service.allAwardRed();
    this.x_treasureRed.visible = service.treasureNum > 0;
    this.x_ts0Box.visible = service.overTime > 0;
    this.x_ts1Box.visible = hp !== null;
    this.x_howmanyBox.visible = hp !== null;
    this.x_awayBox.visible = service.isAway;
    this.x_awayLab.text = T.GUILD_BOSS_AWAY;
    this.x_leftLab.text = `${service.getChallengesLeft()}/${service.association_boss_num}`;
    this.x_lastRecBox.visible = service.lastHarm > 0;
    this.x_lastLab.text = digitalConversion(service.lastHarm);
    this.x_fightRed.visible = service.canFight();
    paintButton(this.x_fight, service.canFight() ? 'yellow' : 'grey');
    // Only the last name of the list is shown. An empty list gives undefined, which hides the box.
    this.#showChallenger(service.challengeBossUser.at(-1));
    if (hp) this.#showHp(hp);
    if (boss) this.#showBoss(boss);
    this.upDate(TimeUtil.now());
  }
  #showChallenger(name: string | undefined): void {
    this.x_chellingBox.visible = name !== undefined;
    if (name !== undefined) this.x_userLab.text = name;
  }
  #showHp({ currBossHp, bossHpAll }: { currBossHp: number; bossHpAll: number }): void {
    // 250 of 1000 hit points give 420 * 250 / 1000 = 105. A total of 0 gives an empty bar instead
    // of a division by zero.
    this.x_scTop.width = bossHpAll ? (HP_BAR * currBossHp) / bossHpAll : 0;
    this.x_hpLab.text = `${digitalConversion(currBossHp)}/${digitalConversion(bossHpAll)}`;
  }
  #showBoss(boss: BossRow): void {
    const isMoving = boss.image.endsWith('.sk');
    this.x_name.text = fillIn(T.GUILD_BOSS_NAME, [boss.name, boss.lv]);
    // Just one of the two gets the image: a name ending in '.sk' goes to the skeleton, any other
    // to x_bossImg. The other is given an empty string, so nothing of the previous boss stays
    // beside the new one.
    showSkeleton(this.x_bossBox, isMoving ? boss.image : '');
    this.x_bossImg.visible = !isMoving;
    this.x_bossImg.skin = isMoving ? '' : boss.image;
    showSkills(this.x_skillList, getBossSkill(boss, FIRST_LEVEL, false) ?? []);
  }
}
registerView('GuildBossUi', GuildBossUi);

export class GuildBossControl extends BaseControl<GuildBossUi> {
  constructor() {
    super('GuildBossUi');
  }
  override redHandler(): boolean {
    return bosses().red();
  }
}
register('GuildBossControl', GuildBossControl);
