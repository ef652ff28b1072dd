import { type EventId, Message } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { LianYuBuffSelectFightItemBaseItem } from '../../../ui/cells.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { offerExit } from '../../common/fightExit.ts';

/** The lines of the overlay. An empty text hides its line. */
export interface RunLines {
  /** "第34关" */
  level: string;
  /** The chosen buff and its value. */
  buff: string;
  /** All awards of the run so far. */
  award: string;
  /** The next first-clear award, and for which level it is. */
  next: { title: string; award: string };
}

interface Run {
  lines(): RunLines;
  /** The events after which the lines are drawn anew. */
  events: readonly EventId[];
  exit: { text: string; leave(): void };
}

interface Gain {
  icon: string;
  num: number;
}

class LianYuBuffSelectFightItem extends LianYuBuffSelectFightItemBaseItem<Gain> {
  override dataChange({ icon, num }: Gain): void {
    this.x_icon.skin = icon;
    this.x_num.text = digitalConversion(num);
  }
}

const gainsIn = (award: string): Gain[] =>
  PropParsingTools.PropParsing(award).map(({ smallIcon: icon, num }) => ({ icon, num }));

/** The overlay on a trial's battle: the run's level, buff and awards, and the button that leaves the run. */
export class LianYuBuffSelectFightView extends sceneNode('LianYuTrial/LianYuBuffSelectFightView') {
  readonly #run: Run;

  constructor(run: Run) {
    super();
    this.#run = run;
    this.mouseThrough = true;
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    for (const event of run.events) Message.add(event, this);
    offerExit(this.x_exitBtn, run.exit);
    this.recvMsg();
  }

  recvMsg(): void {
    const { level, buff, award, next } = this.#run.lines();
    const gains = gainsIn(award);
    this.x_levelLab.text = level;
    this.x_buffBox.visible = buff !== '';
    this.x_buffLab.text = buff;
    this.x_awardBox.visible = gains.length > 0;
    this.x_awardList.setData(gains, LianYuBuffSelectFightItem);
    this.x_nextBox.visible = next.award !== '';
    this.x_nextLab.text = next.title;
    this.x_list.show(next.award, { merge: true, most: 3 });
  }

  override destroy(withChildren = true): void {
    Message.forget(this);
    super.destroy(withChildren);
  }
}
