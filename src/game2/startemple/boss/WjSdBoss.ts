/*
 * Shows the endless boss that WjSdBossService holds as the one on view, with his skills, the
 * player's last level, the attempts and the time left. Taps on the fight buttons go straight to
 * the service, which checks day and attempts itself. Each message redraws just the part it
 * concerns, and all these paths end in #showActions, since day, attempts and record together
 * decide how the buttons look.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import { rulebook } from '../../../game/battle/FightUtils.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { showSkeleton } from '../../../game/common/showSkeleton.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { openSkill } from '../openSkill.ts';
import { BOSSES } from '../rules.ts';
import { showAttempts } from '../showAttempts.ts';
import { bossOf } from '../temples.ts';

const temple = () => getInstance2('ZiWeiShenDianService');
const boss = () => getInstance2('WjSdBossService');
const views = () => getInstance('ViewControl');

/**
 * The words are picked by distance from the first boss, so the types in BOSSES must follow each
 * other without gaps. BOSSES[0] + 1 gives index 1, ZIWEISHENDIAN3; a type outside the three gives
 * an empty text.
 */
const closedWords = (type: number): string =>
  [T.ZIWEISHENDIAN4, T.ZIWEISHENDIAN3, T.ZIWEISHENDIAN5][type - BOSSES[0]] ?? '';

/** An endless boss, and how far the player has come against him. */
export class WjSdBoss extends sceneView('Game2/ZiWeiShenDian/WjSdBoss') {
  override init(): void {
    onTap(this.x_challenge, () => boss().enter());
    onTap(this.x_speed, () => boss().speedFight());
    onTap(this.x_previewBtn, () => views().addSmallPanel(makeView('WjSdPreview')));
    onTap(this.x_rankBtn, () => boss().openRanking());
    onTap(this.x_first, () => views().addSmallPanel(makeView('ZiWeiShenDianFirst', BOSSES)));
    this.#refresh();
    this.#showDay();
    this.#showCounts();
    this.#showFirstRed();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_MSG, MsgCMD.ZWSD_CHALLENGE, MsgCMD.ZWSD_FIRSTRECIVE, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // The service sends ZWSD_MSG after it has stored a new record. A first record also unlocks the
    // sweep, so the buttons are painted again along with the level. The two messages left for the
    // last branch concern attempts and held items.
    if (cmd === MsgCMD.ZWSD_MSG) {
      this.#refresh();
      this.#showActions();
    } else if (cmd === MsgCMD.ZWSD_FIRSTRECIVE) this.#showFirstRed();
    else this.#showCounts();
  }

  #refresh(): void {
    const guardian = bossOf(boss().levelsOf()[0]?.npc);
    const level = boss().recordOf();
    showSkeleton(this.x_boss, Table.get('heroConfig', guardian?.heroId ?? 0)?.imageAction ?? '');
    this.x_bossName.text = guardian?.name ?? '';
    this.x_best.text = level ? fillIn(T.ZWSD_BEST, [level]) : T.ZWSD_NEVER;
    const skills = rulebook().skillsIn(guardian?.skillId ?? '');
    // Pictures without a skill are cleared too: with four pictures and two skills, the third and
    // fourth get an empty skin and no handler.
    for (const [i, picture] of family(this, 'x_skill').entries()) {
      const skill = skills[i];
      picture.skin = skill?.icon ?? '';
      onTap(picture, skill ? () => openSkill(skill) : undefined);
    }
  }
  /** Shows the time until midnight if the boss is open, or else the days on which he is. */
  #showDay(): void {
    // A closed boss is given 0 as the time left, which makes the countdown show the `ended` words
    // instead.
    countdown(this.x_lab6, () => (boss().isDayOpen() ? TimeUtil.getTimeToZeroPoint() : 0), {
      format: (left) => activityTime(left) + T.GUILDBATTLE11,
      ended: closedWords(boss().wjsdIndex),
    });
  }
  #showCounts(): void {
    showAttempts(this);
    this.#showActions();
  }
  #showActions(): void {
    const isOpen = boss().isDayOpen();
    // Only attempts that take no item light the dots. With both pools empty and five items held,
    // the challenge button is still yellow on an open day, but has no dot.
    const isReady = isOpen && temple().currentManZu();
    paintEnough(this.x_lab6, isOpen);
    paintButton(this.x_challenge, isOpen ? 'yellow' : 'grey');
    // The sweep needs an earlier run against this very boss: on an open day with record 0, the
    // challenge is yellow and the sweep grey.
    paintButton(this.x_speed, isOpen && boss().isOnce() ? 'blue' : 'grey');
    this.x_challengeRed.visible = isReady;
    this.x_speedRed.visible = isReady && boss().isOnce();
  }
  #showFirstRed(): void {
    // Type 0 with `false` asks for all bosses, not just the one on view, as the pop-up behind the
    // button also covers all BOSSES.
    this.x_firstRed.visible = temple().firstRed(0, false);
    this.#showActions();
  }
}
registerView('WjSdBoss', WjSdBoss);
