/*
 * Runs the screen on which the player chooses a server, and shows the progress while he enters it.
 * Taps are looked up in `#taps`, events go through `recvMsg`, and four helpers draw into the nodes
 * of this view. The same view serves for another choice during the game: then only the list of
 * servers shows, and closing it leads back. Entering swaps the choice for the loading bars; a
 * refusal swaps it back.
 */
import type { Scenes } from '../../../generated/scenes/fields.ts';
import { deploy } from '../../core/deploy.ts';
import { MsgCMDCore } from '../../core/events.ts';
import { Message, type Received } from '../../core/Message.ts';
import { getInstance, registerView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import type { Node, Touch } from '../../engine/Node.ts';
import { stage } from '../../ui/stage.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { getSDK } from '../channel/getSDK.ts';
import { LoginAgain } from '../LoginAgain.ts';
import { repairFiles } from '../repairFiles.ts';
import { bringToLife, coverScreen } from '../scenery.ts';
import { TxtLogin } from '../texts.ts';
import { AgreementText } from './AgreementText.ts';
import { LoadingBars } from './LoadingBars.ts';
import { NoticeBoard } from './NoticeBoard.ts';
import type { NoticeInfo } from './NoticeService.ts';
import { SelectUpHold } from './SelectUpHold.ts';
import { ServerPanel } from './ServerPanel.ts';
import './NoticeService.ts';
import './SelectServiceService.ts';

/**
 * Each of these has its branch in `recvMsg`. An event that gets a branch there has to be listed
 * here too, or it doesn't arrive.
 */
const EVENTS = [
  MsgCMDCore.NOTICE_GETMSG,
  MsgCMDCore.YinSi_OK,
  MsgCMDCore.SELECT_MAIN_SERVICE,
  MsgCMDCore.SELECT_SERVICE,
  MsgCMDCore.GET_LIST,
  MsgCMDCore.SHOW_TIPS,
  MsgCMDCore.LOAD_NUM,
  MsgCMDCore.LOGIN_ERROR,
  MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW,
  MsgCMDCore.REMOVE_AGAIN_LOGIN,
];

/** The step in a text such as "正在获取角色信息[6/8]". */
const STEP = /\[(\d+)\/(\d+)\]/;

type Field = keyof Scenes['SelectService/SelectService'];

/** The nodes that the player needs to choose a server. While he enters it, the loading bars take their place. */
const CHOICE = ['btBox', 'loginBtn', 'yinSiSp', 'btnSp', 'astrictImg', 'vlabel'] as const;
const SCENERY = ['bgSp', 'logoImg', 'logoImg3'] as const;
const OVERLAYS = ['selectNode', 'noticeNode', 'yinSiBox'] as const;

/** The player chooses his server here, and then waits until he has entered it. */
export class SelectServiceUi extends sceneView('SelectService/SelectService') {
  /**
   * The helpers reach for the view's nodes in their constructors or later; `LoadingBars`, for one,
   * reads the width of `bar0` at once. Field initialisers run after the base constructor, so
   * whatever that one sets up is there by then.
   */
  readonly #bars = new LoadingBars(this);
  readonly #board = new NoticeBoard(this);
  readonly #panel = new ServerPanel(this);
  readonly #text = new AgreementText(this);
  /** The player chooses another server while he is in the game. */
  #isAgain = false;
  /**
   * Stays true after the first tap on the notice button. From then on the player is also told when
   * there are no notices.
   */
  #isBoardAsked = false;

  /**
   * Actions by the name of their node. `touchTapHandler` runs only the first whose node contains
   * the touched one, so the order here decides if one node lies within another.
   */
  readonly #taps: { readonly [F in Field]?: () => void } = {
    btBox: () => this.#panel.openSelectPanel(),
    loginBtn: () => this.#enter(),
    enterNowServer: () => this.#enter(),
    yinsiLabel: () => this.#text.setXieYiTxt(1),
    xieyiLabel: () => this.#text.setXieYiTxt(2),
    astrictImg: () => this.#text.setXieYiTxt(3),
    ertongLab: () => this.#text.setXieYiTxt(4),
    disanfangLab: () => this.#text.setXieYiTxt(5),
    yinSiSp: () => this.#agree(!this.duiGouSp.visible),
    closeYinSi: () => this.#close('yinSiBox'),
    agreeYinSi: () => this.#agreeAfterReading(),
    exitBtn: () => getSDK().logout(),
    clearBtn: () => this.#repair(),
    noticeBtn: () => this.#openBoard(),
  };

  constructor(_isNewUser: boolean, isAgreed: boolean) {
    super();
    this.isMainPanel = false;
    this.duiGouSp.visible = isAgreed;
    this.vlabel.text = `app:v${deploy.version}`;
    bringToLife(this.bgSp);
    this.#showServer();
  }

  override addViewHandler(): void {
    this.addMessage(...EVENTS);
    // Not in `selectAgain`: the list may come before this view listens for it.
    if (this.#isAgain) this.#showChoice();
    else if (this.duiGouSp.visible) this.#fetchNotices();
  }
  override removeViewHandler(): void {
    this.#bars.hide();
  }

  /** Prepares the choice of another server from within the game: only the list of servers shows, above the game. */
  selectAgain(): void {
    // Has to be set before the view is added to the stage, because `addViewHandler` chooses by it
    // between the list of servers and the notices.
    this.#isAgain = true;
    Object.assign(getInstance('LogInService'), { isSelectServiceAgain: true, isSend: false });
    // The servers' states and the player's roles may have changed since the list was fetched.
    getInstance('SelectServiceService').serviceData = [];
    // `#enter` refuses without the tick, and `chooseAgain` creates the view without it.
    this.duiGouSp.visible = true;
  }

  override refreshSize(): void {
    super.refreshSize();
    if (this.stage) coverScreen(this.bgSp);
  }

  // ---- what the player taps

  override touchTapHandler({ target }: Touch): void {
    // The first child of an overlay is its backdrop. Only a tap on exactly that node closes the
    // overlay, not one on the content above it.
    const overlay = OVERLAYS.find((it) => this[it].getChildAt(0) === target);
    if (overlay) this.#close(overlay);
    const field = (Object.keys(this.#taps) as Field[]).find((it) => this[it].contains(target));
    if (field) this.#taps[field]?.();
  }
  #close(overlay: (typeof OVERLAYS)[number]): void {
    this[overlay].visible = false;
    // In the game there is nothing behind the overlay to return to on this screen, so closing it
    // ends the whole view.
    if (this.#isAgain) this.#backToGame();
  }
  #backToGame(): void {
    getInstance('LogInService').stay();
    this.destroy();
  }

  #enter(): void {
    if (!this.duiGouSp.visible) {
      // The list of servers has a button that leads here too. It is hidden so that the player sees
      // the node that shakes.
      this.selectNode.visible = false;
      TipsControl.show(TxtLogin.AGREE_FIRST);
      shake(this.yinSiSp);
      return;
    }
    getInstance('LogInService').login();
  }
  #agree(isAgreed: boolean): void {
    this.duiGouSp.visible = isAgreed;
  }
  #agreeAfterReading(): void {
    if (!this.#text.isReadXieYi) TipsControl.show(TxtLogin.READ_FIRST);
    else {
      this.#close('yinSiBox');
      // The tick isn't set here: the event comes back through `recvMsg`, which calls
      // `#agree(true)`.
      Message.send(MsgCMDCore.YinSi_OK);
    }
  }
  #repair(): void {
    TipsControl.show(TxtLogin.REPAIRING);
    void repairFiles();
  }

  // ---- notices

  #fetchNotices(): void {
    // A fetch that the player asked for reports its failure; one that runs by itself stays quiet.
    if (!getInstance('SelectServiceService').is9998) getInstance('NoticeService').getMsg(this.#isBoardAsked);
    else if (this.#isBoardAsked) TipsControl.show(TxtLogin.NO_NOTICES);
  }
  #openBoard(): void {
    this.#isBoardAsked = true;
    if (!this.duiGouSp.visible) TipsControl.show(TxtLogin.AGREE_FIRST);
    else if (this.#board.isEmpty) this.#fetchNotices();
    else this.#board.show();
  }
  /**
   * The board opens by itself only if it has something new. Otherwise a player who comes every day would have to close
   * the same notices each time.
   */
  #showNotices(list: readonly NoticeInfo[]): void {
    this.#board.initNotice(list);
    if (list.some((it) => it.getIsNew()) || (this.#isBoardAsked && list.length)) this.#board.show();
    else if (this.#isBoardAsked) TipsControl.show(TxtLogin.NO_NOTICES);
  }

  // ---- what happens

  override recvMsg(...[cmd, data]: Received): void {
    // The chat sends the same event with a number, which must not be taken for a list.
    if (cmd === MsgCMDCore.NOTICE_GETMSG && typeof data === 'object') this.#showNotices(data);
    else if (cmd === MsgCMDCore.YinSi_OK) this.#agree(true);
    else if (cmd === MsgCMDCore.SELECT_MAIN_SERVICE) this.#listServers(true);
    else if (cmd === MsgCMDCore.SELECT_SERVICE) this.#serverChosen();
    else if (cmd === MsgCMDCore.GET_LIST) this.#listCame(data);
    else if (cmd === MsgCMDCore.SHOW_TIPS) this.#showLoading();
    else if (cmd === MsgCMDCore.LOAD_NUM) this.#showStep(data);
    else if (cmd === MsgCMDCore.LOGIN_ERROR) this.#refused(data);
    else if (cmd === MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW) this.destroy();
    else if (cmd === MsgCMDCore.REMOVE_AGAIN_LOGIN && this.#isAgain) this.#backToGame();
  }

  #showServer(): void {
    const server = getInstance('SelectServiceService').nowService;
    if (!server) return;
    this.nameLabel.text = server.server_name;
    this.typeImg.skin = server.getStageImg();
    this.typeLabel.text = server.getTypeTxt();
    this.typeLabel.color = server.getTypeColoer();
  }
  #listCame(refusal: string | undefined): void {
    // An empty list here means that the request failed or that the service named no groups.
    if (getInstance('SelectServiceService').serviceData.length) {
      this.#panel.openSelectPanel();
      return;
    }
    // Chosen before `#backToGame`, which destroys this view. Its panel is of no use afterwards, so
    // trying again in the game needs a new view.
    const tryAgain = this.#isAgain ? chooseAgain : () => this.#panel.openSelectPanel();
    if (this.#isAgain) this.#backToGame();
    // Added to the stage and not to this view, so that it outlives it. Without a refusal in words
    // the player has had his message already.
    if (refusal) stage.addChild(new SelectUpHold({ text: refusal, tryAgain }));
  }
  #serverChosen(): void {
    this.#showServer();
    // Hands the list over again with the new choice, but not to the top, so that the player keeps
    // his place. Another group does start at the top.
    this.#listServers(false);
  }
  #listServers(toTop: boolean): void {
    const { nowMainService, nowService } = getInstance('SelectServiceService');
    this.#panel.setList(nowMainService?.servers ?? [], nowService, toTop);
  }

  #showLoading(): void {
    // The overlays go as well: a list or a text left open would cover the loading bars.
    for (const it of [...CHOICE, ...OVERLAYS]) this[it].visible = false;
    // Needed when another server is chosen in the game, where `#showChoice` has hidden the
    // scenery.
    for (const it of SCENERY) this[it].visible = true;
    // The board may still be waiting for its frames and would pop up over the loading bars.
    this.#board.stayClosed();
    this.#bars.showTips();
  }
  #showStep(text: string): void {
    // "[6/8]" fills the bar to 0.75. A text without a step counts as 0 of 1 and empties it.
    const [, step = 0, steps = 1] = STEP.exec(text) ?? [];
    this.#bars.setTips(text, Number(step) / Number(steps));
  }
  #refused(text: string): void {
    this.#bars.hide();
    // Without a connection there is no game to which the player could go back.
    this.#isAgain &&= SocketControl.isCanSendMsg();
    // Comes after `#isAgain` is settled: if the connection is gone, the full screen returns
    // instead of the bare list above the game.
    this.#showChoice();
    // After a lost connection, the pop-up `LoginAgain` tells the reason and leads on.
    if (!text || LoginAgain.isAdd) return;
    const chooseOther = () => this.#panel.openSelectPanel();
    // The player can try the same server again or open the list to take another.
    stage.addChild(new SelectUpHold({ text, tryAgain: () => this.#enter(), chooseOther }));
  }
  #showChoice(): void {
    // One rule for both cases: at the start all these nodes show, in the game none of them, and
    // the list opens by itself.
    for (const it of [...SCENERY, ...CHOICE]) this[it].visible = !this.#isAgain;
    if (this.#isAgain) this.#panel.openSelectPanel();
  }
}
registerView('SelectServiceUi', SelectServiceUi);

function chooseAgain(): void {
  const choice = new SelectServiceUi(false, false);
  // Before `addChild`, since the view asks in `addViewHandler` whether it is a choice from within
  // the game.
  choice.selectAgain();
  stage.addChild(choice);
}

/** Shakes a node that the player has overlooked. */
function shake(node: Node): void {
  // Ends a shake that still runs, so that quick taps don't let two of them pull at `centerX`. The
  // four moves take 280 ms and end at 0, the middle.
  TweenManager.removeByTarget(node);
  TweenManager.get(node).to({ centerX: 14 }, 50).to({ centerX: -12 }, 90).to({ centerX: 8 }, 80).to({ centerX: 0 }, 60);
}
