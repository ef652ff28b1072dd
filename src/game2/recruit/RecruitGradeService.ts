/*
 * Keeps the player's balance of race recruit points and spends it on draws. The balance comes from
 * the server, both in its own message and in the reply to a draw, and each time it is stored and
 * announced so that an open panel can repaint. Nothing is subtracted here when a draw is sent.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { numberSetting } from '../../core/settings.ts';
import { showWon } from '../../game/common/prize.ts';
import { presentHeroes, settleDraw } from '../../game/recruit/draw/awards.ts';
import { checkPoints, type PointsPrice } from '../../game/recruit/draw/pay.ts';
import { TIP_CHOOSE_RACE } from '../../game/recruit/hero/kinds.ts';
import { setFunByName } from '../../login/second/PublicGame2Fun.ts';
import type { Replies } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

const DRAW = 31023;

/** The points that race recruits bring, and the prizes that they buy. */
export class RecruitGradeService {
  /** The player's points; undefined until the server has told them, and on servers that don't have any. */
  #integral: number | undefined;

  constructor() {
    // Both methods are registered by name as strings, so renaming one means changing its string
    // too.
    setFunByName('PublicGame2Fun', 'getRaceGrade', this);
    setFunByName('PublicGame2Fun', 'openRaceGrade', this);
  }

  /**
   * The number is the new total and replaces the old one. `drawCall` comes through here as well,
   * so both paths send the same message.
   */
  getMsgCall({ integral }: Replies[31022]): void {
    this.#integral = integral;
    Message.send(MsgCMD.RECRUITGRADE_CJ);
  }

  getRaceGrade(): { held: number; price: PointsPrice } | undefined {
    // Only undefined counts as unknown. A balance of 0 still gives a result, with the price beside
    // it.
    if (this.#integral === undefined) return undefined;
    // The price in points. Ours: the setting.
    return { held: this.#integral, price: { points: numberSetting('hero_recruit_race_integral_cost'), vip: 0 } };
  }
  openRaceGrade(race: number): void {
    if (race) getInstance('ViewControl').addSmallPanel(makeView('RecruitLookAward', race));
    else TipsControl.showById(TIP_CHOOSE_RACE);
  }

  draw(raceId: number): void {
    const grade = this.getRaceGrade();
    // With an unknown balance or a failed `checkPoints`, no request goes out.
    if (grade && checkPoints(grade.held, grade.price)) SocketControl.send(DRAW, { raceId }, this.drawCall, this);
  }
  drawCall({ award, integral }: Replies[typeof DRAW]): void {
    settleDraw('', award);
    showWon(award);
    presentHeroes(award);
    this.getMsgCall({ integral });
  }
}
register('RecruitGradeService', RecruitGradeService);
