import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { lastRoundOf, WORST_GRADE } from '../rules.ts';
import { gradePicture } from '../temples.ts';

const MOST_AWARDS = 4;

/** Lists each thing once. An award group may name it with several amounts, of which the player wins only one. */
function onceEach(award: string): string {
  const entries = ParseData3(award);
  const things = entries.map((entry) => ParseData3(entry, ':').slice(0, 2).join(':'));
  return entries.filter((_, i) => things.indexOf(things[i]!) === i).join('#');
}

/** The grade that a floor's fight would bring if it ended now, shown over it. Taps go through to the battle. */
export class ZiWeiShenDianFightView extends sceneNode('Game2/ZiWeiShenDian/ZiWeiShenDianFightView') {
  constructor() {
    super();
    this.mouseThrough = true;
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    Message.add(MsgCMD.ZWSD_FIGHT_REFRESH, this);
    this.recvMsg();
  }

  recvMsg(): void {
    const copy = getInstance2('ShenDianCopyService');
    const grade = copy.fightPingFen;
    this.x_grade.skin = gradePicture(grade);
    this.x_until.text = grade < WORST_GRADE ? fillIn(T.ZWSD_UNTIL, [lastRoundOf(grade)]) : T.ZWSD_ANY_ROUND;
    this.x_list.show(onceEach(copy.zwsdGetCopyAward()), { most: MOST_AWARDS });
  }

  override destroy(withChildren = true): void {
    Message.forget(this);
    super.destroy(withChildren);
  }
}
