/*
 * Shows one figure in the city and opens the pop-up of its event on a tap. `refresh` hands over an
 * entry, and `initView` draws it or hides the figure if the entry is empty. Whether the player has
 * looked at the event is kept in the service, so the figure reads it again on each
 * `MAIN_EVENT_SETSUCCESS`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type CityEvent, eventType } from './records.ts';
import { type Entry, newPosArr } from './slots.ts';

const USUAL_ICON = 'image/HeroHead/herocircle215.png';
/** Pixels for each millisecond. */
const BOB_SPEED = 0.003;
const TILT = -20;
/** Ms before its end in which a store can't be opened any more. */
const LAST_MOMENT = 1000;

const service = () => getInstance('MainCityEventService');

/**
 * Two quick tilts after a rest, in a loop. One round lasts 440 ms plus `pause` and `secondTilt`:
 * 890 ms for the first mark and 690 ms for the second.
 */
function wiggle(mark: Node, pause: number, secondTilt: number): void {
  const tween = TweenManager.get(mark, { loop: true }).to({ rotation: 0 }, 100).wait(pause);
  tween.to({ rotation: TILT }, 50).wait(30).to({ rotation: 0 }, 100).wait(30);
  tween.to({ rotation: TILT }, secondTilt).wait(30).to({ rotation: 0 }, 100);
}

/** Somebody in the city who wants something of the player. It hides while its entry has no event. */
export class MainCityEventNewView extends sceneView('MainCityEvent/MainCityEventIconItem', false, true) {
  #event: CityEvent | undefined;

  override init(): void {
    // The times follow from the distance: 2 pixels take about 667 ms and 4 pixels about 1333 ms,
    // so the speed stays even. From 8 the loop goes on to 10 without a jump.
    const bob = TweenManager.get<Node>(this.x_bgBox, { loop: true });
    bob
      .to({ y: 10 }, 2 / BOB_SPEED)
      .to({ y: 6 }, 4 / BOB_SPEED)
      .to({ y: 8 }, 2 / BOB_SPEED);
    wiggle(this.x_tips_1, 400, 50);
    wiggle(this.x_tips_2, 150, 100);
    this.addMessage(MsgCMD.MAIN_EVENT_SETSUCCESS);
  }
  override recvMsg(): void {
    this.initView();
  }

  refresh({ position, event }: Readonly<Entry>): void {
    // A position that isn't in the table puts the figure at 0, 0.
    const [x, y] = newPosArr[position] ?? [0, 0];
    this.#event = event;
    this.pos(x, y).initView();
  }

  initView(): void {
    const event = this.#event;
    this.visible = event !== undefined;
    if (!event) return;
    // A store has no icon or name in its data. Its empty icon, like that of any other event, falls
    // back to the usual one.
    const { icon, name } = event.type === eventType.store ? { icon: '', name: T.MAINCITYEVENT_01 } : event.data;
    this.x_icon.skin = icon || USUAL_ICON;
    this.x_name.text = name || '表中无数据';
    // One of the two marks is visible at a time: the first after the player has looked at the
    // event, the second before.
    this.x_tips_1.visible = service().isTouch(event);
    this.x_tips_2.visible = !service().isTouch(event);
  }

  override touchTapHandler(): void {
    const event = this.#event;
    // While a battle of the city is running, a tap on a battle leads back to it, and no pop-up
    // opens.
    if (!event || (event.type === eventType.battle && service().showRunningFight(event))) return;
    // With 400 ms left, the store's pop-up would close almost as soon as it opened, so the figure
    // hides instead.
    if (event.type === eventType.store && event.endTime - TimeUtil.now() < LAST_MOMENT) {
      this.visible = false;
      return;
    }
    // Must come before the message below, because the redraw that it causes asks `isTouch` which
    // mark to show.
    service().setTouch(event);
    getInstance('ViewControl').addSmallPanel(makeView('MainCityEvent', event));
    Message.send(MsgCMD.MAIN_EVENT_SETSUCCESS);
  }
}
