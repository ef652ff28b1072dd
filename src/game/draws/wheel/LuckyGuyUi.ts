/*
 * Turns the two rings of the lucky wheel to a result that the service already has, and keeps the
 * texts beside them current. A tap on the start button goes to the service, whose LUCKYGUY_AWARD
 * message comes back to the page and starts the spin. `#isSpinning` holds off taps and repainting
 * until the ring of multipliers, the later one, has stopped. The stands remember where the pointer
 * is, so they have to match the rotation of the boxes. A second panel asks for the win records and
 * lists them when they arrive.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { EventData, Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { DrawLog } from '../../common/DrawLog.ts';
import { toRecharge } from '../../recharge/toRecharge.ts';
import { atRest, BRAKING, factorSegment, prizeSegment, ring, stopWithin, travel } from './spins.ts';

/** Ms for which each ring turns at full speed. The ring of multipliers stops a second later. */
const FULL_SPEED = { prizes: 2500, factors: 3500 } as const;
/**
 * 648 + 432 + 170 + 70 = 1320 degrees. This has to stay below the shortest way a ring can go, or
 * the ring would first turn backwards. For the prizes that is 7 * 360 - 7 * 45 - 34 = 2171
 * degrees, which leaves 851 at full speed.
 */
const BRAKING_WAY = BRAKING.reduce((sum, { degrees }) => sum + degrees, 0);

const wheel = () => getInstance('LuckyGuyService');

/** The wheel, and what is still to pay for more spins. */
export class LuckyGuyUi extends sceneView('LuckyGuy/LuckyGuy') {
  readonly #icons = family(this, 'x_propRT');
  readonly #prizeLights = family(this, 'x_light');
  readonly #factorLights = family(this, 'x_slight');
  /**
   * Where the next spin starts from. A rotation of 0 belongs to `atRest`, so the two are reset
   * together.
   */
  #prizeStand = atRest(ring.prizes);
  #factorStand = atRest(ring.factors);
  #isSpinning = false;

  override init(): void {
    this.x_timeLab0.text = T.HUODONGTIME;
    showTimeLeft(this.x_timeLab1, this.activityId);
    onTap(this.x_start, () => this.#whenStill(() => wheel().receiveAward()));
    onTap(this.x_chongzhi, () => this.#whenStill(toRecharge));
    onTap(this.x_jilu, () => this.#whenStill(() => getInstance('ViewControl').addSmallPanel(makeView('LuckyGuyRank'))));
    this.#showPrizes();
    this.refresh();
  }
  override addViewHandler(): void {
    const { LUCKYGUY_MSG, LUCKYGUY_AWARD, GONGXI_CLOSE, ACTIVITY_STATE } = MsgCMD;
    this.addMessage(LUCKYGUY_MSG, LUCKYGUY_AWARD, GONGXI_CLOSE, ACTIVITY_STATE);
    wheel().getMsg();
  }
  /** Puts out the lights, because the page may come back from below another window with other prizes on the wheel. */
  override removeViewHandler(): void {
    this.#isSpinning = false;
    this.#prizeStand = atRest(ring.prizes);
    this.#factorStand = atRest(ring.factors);
    this.x_outerBox.rotation = this.x_innerBox.rotation = 0;
    this.#putOut();
  }
  /**
   * The service has already counted the spin when the award arrives, so `getAwardByVersion` may by
   * then give the next set. The icons therefore stay as they are until the rings have stopped; the
   * texts are renewed at once.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.LUCKYGUY_AWARD) this.#spin(data);
    else if (!this.#isSpinning) this.#showPrizes();
    this.refresh();
  }

  refresh(): void {
    const next = wheel().getNextCount();
    this.x_fnt1.text = wheel().getMoney();
    this.x_top1.visible = next !== undefined;
    this.x_top2.visible = next === undefined;
    // The sum still missing, not the threshold: with 100 paid and the next threshold at 300, it is
    // 200.
    this.x_fnt2.text = next?.accumulationNum ?? 0;
    this.x_fnt3.text = next?.num ?? 0;
    this.x_num.text = `${T.GUILD_BOSS_TX7}:${wheel().getTurns()}`;
    this.x_red.visible = wheel().redHandler();
  }
  #showPrizes(): void {
    const prizes = wheel().getAwardByVersion();
    for (const [i, icon] of this.#icons.entries()) {
      const prize = prizes[i];
      // If the set has fewer prizes than the wheel has icons, the spare icons are hidden.
      icon.visible = prize !== undefined;
      if (prize) showAward(icon, prize.award);
    }
  }
  #whenStill(act: () => void): void {
    if (this.#isSpinning) TipsControl.show(T.BIGRISK_9);
    else act();
  }
  #putOut(): void {
    for (const light of [...this.#prizeLights, ...this.#factorLights]) light.visible = false;
  }

  #spin({ awardId, add, prize }: EventData['LUCKYGUY_AWARD']): void {
    prize.playOn(this);
    this.#isSpinning = true;
    this.#putOut();
    // Chance moves the pointer only within the segment that was won, so it never changes the
    // prize.
    const prizeStand = stopWithin(ring.prizes, prizeSegment(awardId), Math.random());
    const factorStand = stopWithin(ring.factors, factorSegment(add), Math.random());
    const [prizeWay, factorWay] = [
      travel(ring.prizes, this.#prizeStand, prizeStand),
      travel(ring.factors, this.#factorStand, factorStand),
    ];
    // Stored before the rings have arrived. The ways above had to be computed first, because they
    // start from the old stands.
    this.#prizeStand = prizeStand;
    this.#factorStand = factorStand;
    turn(this.x_outerBox, ring.prizes.way * prizeWay, FULL_SPEED.prizes, () => {
      // Segments count from 1, the lights from 0.
      this.#prizeLights[prizeStand.segment - 1]!.visible = true;
    });
    // This ring takes 3500 + 5625 ms, the other 2500 + 5625 ms. As the last to stop, it ends the
    // spin and shows the prize.
    turn(this.x_innerBox, ring.factors.way * factorWay, FULL_SPEED.factors, () => {
      this.#factorLights[factorStand.segment - 1]!.visible = true;
      this.#isSpinning = false;
      prize.show();
    });
  }
}
registerView('LuckyGuyUi', LuckyGuyUi);

/** Turns a ring by so many degrees, less than 0 for the other way, slower and slower. */
function turn(box: Node, degrees: number, fullSpeedMs: number, ended: () => void): void {
  const way = Math.sign(degrees);
  // The tweens take absolute rotations. The full-speed part stops 1320 degrees short of the goal,
  // and the braking phases add exactly that much.
  let rotation = box.rotation + degrees - way * BRAKING_WAY;
  const tween = TweenManager.get(box).to({ rotation }, fullSpeedMs);
  for (const phase of BRAKING) {
    rotation += way * phase.degrees;
    tween.to({ rotation }, phase.ms);
  }
  tween.call(ended);
}

/** What everybody has won on the wheel, and what the player has. */
export class LuckyGuyRank extends DrawLog {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LUCKYGUY_RECORD);
    wheel().record();
  }
  override recvMsg(...[cmd, wins]: Received): void {
    if (cmd === MsgCMD.LUCKYGUY_RECORD) this.show(wins);
  }
}
registerView('LuckyGuyRank', LuckyGuyRank);
