/*
 * Plays the chat in a whole game, from taps and server pushes to the lines, the list and what a
 * new login brings back. Each test enters a game of its own. Lines come in either over the
 * connection, as in `hear`, or by a direct call of `recvScoketMsg`, which is handy for dozens at
 * once. Slow answers, refusals and lost requests are arranged before the step that meets them, and
 * `passTime` then runs the clock past the waits.
 */
import { expect, test, vi } from 'vitest';
import { named, saying } from '../../../../standin/areas/social/people.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { haveKeyboard, page } from '../../../../test/support/typing.ts';
import { channel as shell } from '../../../core/channel.ts';
import { MsgCMD } from '../../../core/events.ts';
import { encodeFrame, LOGIN } from '../../../core/frame.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { RichText } from '../../../engine/RichText.ts';
import { stage } from '../../../ui/stage.ts';
import { announceWin } from '../notice/announce.ts';
import { wordsOfLine } from '../notice/colouredLine.ts';
import { ChatListUI } from './ChatListUI.ts';
import { type Channel, channel } from './channels.ts';
import { LineList } from './LineList.ts';
import { shareText, spokenLine, systemLine } from './lines.ts';

const SEND = 31601;
const TO_CHAT_TASK = 207;
const chat = () => getInstance('ChatService');
/**
 * Asks the service and not the list on the screen, so it also works while the chat is closed.
 */
const wordsIn = (cmd: Channel) =>
  chat()
    .linesOf(cmd)
    .map(({ text }) => wordsOfLine(text));

/**
 * An empty line said by that person is enough to name the partner. The chat is open afterwards, so
 * callers can go straight to `ChatUI`.
 */
async function talkTo(game: Game, name: string): Promise<void> {
  chat().talkTo(saying(game.player, named(name), ''));
  await game.settle();
}
/**
 * Goes to the world unless 200211, the push of private lines, is given.
 */
async function hear(game: Game, name: string, text: string, push: 1000320 | 200211 = 1000320): Promise<void> {
  game.player.push(push, { model: saying(game.player, named(name), text) });
  await game.settle();
}

test("a task's line goes out and comes back; the next has to wait, and may not be too long", async () => {
  const game = await enterGame();
  // The player can't speak in the system channel, so the world's number in the request below shows
  // that the task's jump has changed the channel.
  chat().select = channel.system;
  getInstance('PackService').jumpView(TO_CHAT_TASK);
  // The greeting that the task suggests has 9 characters, punctuation included, of the 30 allowed.
  await game.sees('9/30');
  await game.tap('x_sendBtn');
  await game.until(() => wordsIn(channel.world).includes('各位仙友，大家好！'), 'The line never comes back');
  expect(game.asked(SEND)).toMatchObject([{ type: channel.world }]);
  expect([(await game.view('ChatUI')).x_input.text, chat().send(channel.world, '又来')]).toEqual(['', false]);
  await game.passTime(3000);
  // The order matters: 31 characters are refused and must not start a new pause, or the 30 sent
  // right after them, the longest line allowed, would be refused too.
  expect([chat().send(channel.world, '长'.repeat(31)), chat().send(channel.world, '长'.repeat(30))]).toEqual([
    false,
    true,
  ]);
});

test('others speak no more often for a player who comes in again, or with another device', async () => {
  const game = await enterGame();
  const heard = vi.spyOn(chat(), 'recvScoketMsg');
  // The 154 seconds hold whole numbers of both rhythms, 22 times 7 s and 14 times 11 s, so two
  // such windows give the same count wherever they begin.
  const linesInAWhile = async () => {
    heard.mockClear();
    // The world speaks every 7 s, with news in between, and the guild every 11 s.
    await game.passTime(2 * 7 * 11_000);
    return heard.mock.calls.length;
  };
  const before = await linesInAWhile();
  // Without this, a world that never speaks would pass the comparisons below with 0 on both sides.
  expect(before).toBeGreaterThan(0);
  await game.logInAgain();
  expect(await linesInAWhile()).toBe(before);
  const { network, player } = game;
  const { body } = network.requests.findLast(({ command }) => command === LOGIN)!;
  // Repeating the body of the latest login over a new connection plays the second device. The
  // first connection stays open, hence the 2 below.
  network.dial(`/game/${player.server}`).send(encodeFrame(LOGIN, 'request', body));
  await game.settle();
  expect(player.connections.size).toBe(2);
  expect(await linesInAWhile()).toBe(before);
});

test('words that nobody can see are none', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  // Zero width space, zero width joiner and Hangul filler: the string has a length of 3 but shows
  // nothing. `typedWords` must leave nothing of it, so that `Draft.send` stops at its tip.
  (await game.view('ChatUI')).x_input.text = '\u200b\u200d\u3164';
  await game.tap('x_sendBtn');
  await game.sees('请先输入内容');
  expect(game.asked(SEND)).toEqual([]);
});

test("a private line that fails is taken back without a word, and the partner's newer one stays", async () => {
  const game = await enterGame();
  await talkTo(game, '墨染');
  game.refuseNext(SEND, '对方已离线');
  chat().send(channel.private, '在吗');
  // Comes in while the player's own line still waits for its refusal, and so stands behind it.
  // Taking back simply the last line would remove the wrong one.
  chat().recvScoketMsg(saying(game.player, named('墨染'), '先走了'), channel.private);
  await game.settle();
  expect(game.texts()).not.toContain('对方已离线');
  expect(wordsIn(channel.private)).toEqual(['先走了']);
});

test('the words of a line that the server refuses are in the input again', async () => {
  const game = await enterGame();
  await talkTo(game, '墨染');
  const { x_input: input } = await game.view('ChatUI');
  game.refuseNext(SEND, '对方已离线');
  input.text = '在吗';
  await game.tap('x_sendBtn');
  await game.settle();
  // Unlike in the test before, the words went through the draft. Its input is still empty when the
  // refusal comes, so `ended(false)` puts them back there.
  expect([input.text, wordsIn(channel.private)]).toEqual(['在吗', []]);
});

test('words stay with the talk for which they were typed, also when they had no answer and the chat was closed', async () => {
  const game = await enterGame();
  await talkTo(game, '墨染');
  const input = async () => (await game.view('ChatUI')).x_input;
  (await input()).text = '我的秘密';
  game.loseNext(SEND);
  await game.tap('x_sendBtn');
  // The other tab brings its own draft into the same input, and the private draft moves to a plain
  // record.
  await game.tap('世界');
  (await input()).text = '大家好';
  // Long enough for the lost request to count as failed. The words then return to the record of
  // the private draft, not to the input, which now shows the world's.
  await game.passTime(12_000);
  expect((await input()).text).toBe('大家好');
  getInstance('ViewControl').removePanel('ChatControl');
  // A third talk has a draft of its own, so neither the secret nor the world's words may turn up
  // in it.
  await talkTo(game, '云鹤');
  expect((await input()).text).toBe('');
  await talkTo(game, '墨染');
  expect((await input()).text).toBe('我的秘密');
  await game.tap('世界');
  expect((await input()).text).toBe('大家好');
});

test('who has gone on writing gets back what did not arrive as soon as there is room', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  const { x_input: input } = await game.view('ChatUI');
  input.text = '有人吗';
  game.loseNext(SEND);
  await game.tap('x_sendBtn');
  // Typed before the first line fails, so the input is taken when its words come back, and the
  // draft has to put them aside.
  input.text = '组队';
  await game.passTime(12_000);
  expect(input.text).toBe('组队');
  await game.tap('x_sendBtn');
  await game.settle();
  // The success of the second line is what brings the first one back: `ended(true)` finds the
  // input empty and takes the latest of the words put aside.
  expect([input.text, wordsIn(channel.world).at(-1)]).toEqual(['有人吗', '组队']);
});

test('a second tap sends nothing again, and leaves nothing in the input, while the words are being checked', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  const { x_input: input } = await game.view('ChatUI');
  // The word filter answers only after 500 ms, so the second tap falls into the time in which the
  // first words are still being checked. It finds an emptied draft.
  vi.spyOn(shell.texts, 'wordsVerify').mockImplementation((text, done) => void setTimeout(done, 500, text, true));
  input.text = '大家好';
  await game.tap('x_sendBtn');
  await game.tap('x_sendBtn');
  await game.passTime(1000);
  expect([game.asked(SEND).length, input.text]).toEqual([1, '']);
});

test('where no pause is set, lines go out in order, also while the server has not answered the first', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  const { x_input: input } = await game.view('ChatUI');
  chat().chat_interval = 0;
  // The first answer is still on its way when the second line goes out. When the answers come,
  // neither may write old words into the input.
  game.network.lag = 1000;
  for (const words of ['有人吗', '组队']) {
    await game.tap('x_input');
    input.text = words;
    await game.tap('x_sendBtn');
  }
  await game.passTime(3000);
  expect([input.text, game.asked(SEND).map(({ text }) => text)]).toEqual(['', ['有人吗', '组队']]);
});

test('letters that an input method still holds stay when the line before has been answered', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  const { x_input: input } = await game.view('ChatUI');
  input.text = '有人吗';
  game.network.lag = 1000;
  await game.tap('x_sendBtn');
  haveKeyboard();
  await game.tap('x_input');
  // An input method is now at work: its letters stand in the page's element but aren't final. The
  // draft must ask `isEmpty` and not just look at `text`, or the answer would replace them with an
  // empty text.
  page.element!.happens('compositionstart');
  page.element!.type('zudui');
  // More than the lag of 1000 ms, so the answer does arrive during the composition.
  await game.passTime(1500);
  expect([wordsIn(channel.world).at(-1), page.element!.value]).toEqual(['有人吗', 'zudui']);
  await game.tap('x_emoBtn');
});

test('a private line that the server has taken late is in the talk, and not in the input', async () => {
  const game = await enterGame();
  await talkTo(game, '墨染');
  const { x_input: input } = await game.view('ChatUI');
  input.text = '在吗';
  game.player.world.misbehave({ command: SEND, mishap: 'lateReply' });
  await game.tap('x_sendBtn');
  // By now the request counts as failed: the line has left the talk and its words are back in the
  // input.
  await game.passTime(11_000);
  expect([input.text, wordsIn(channel.private)]).toEqual(['在吗', []]);
  // Within these 4 seconds the late answer arrives. `ended` then runs a second time, now with
  // true, and `Draft` removes the words that it had put back, so the player won't send them twice.
  await game.passTime(4000);
  expect([input.text, wordsIn(channel.private)]).toEqual(['', ['在吗', '在的，仙友有何指教？']]);
});

test('the partner to whom the player is writing stays, however many strangers write to him', async () => {
  const game = await enterGame();
  await talkTo(game, '墨染');
  // One name and face but 25 different numbers, so they count as 25 partners and crowd the list.
  for (let userId = 1; userId <= 25; userId++)
    chat().recvScoketMsg({ ...saying(game.player, named('小满'), '代充'), userId }, channel.private);
  // He was there before the strangers, so a list that simply drops its oldest partner would lose
  // him.
  expect(chat().privateArr.map(({ userId }) => userId)).toContain(named('墨染').userId);
  expect(chat().privateArr).toHaveLength(21);
});

test('an emoji in private goes to the partner', async () => {
  const game = await enterGame();
  await talkTo(game, '墨染');
  await game.tap('x_emoBtn');
  await game.tap((await game.view('ChatUI')).x_emoList.cellAt(0)!.getChildAt(0)!);
  // The cell passes only the selected channel and the emoji's id. The partner's number in the
  // request shows that the service has added the receiver.
  expect(game.asked(SEND)).toMatchObject([{ type: channel.private, targetUserId: named('墨染').userId }]);
});

test('private talks stay apart, raise the red dot, and outlast a restart; clearing one leaves the other', async () => {
  const game = await enterGame();
  await hear(game, '墨染', '甲', 200211);
  await hear(game, '云鹤', '乙', 200211);
  await game.sees('x_chatRed');
  await game.open('ChatControl');
  await game.tap('私聊');
  // The last to write was the second person, so his talk is the one that opens. The first person's
  // line stays hidden and unread, which keeps the red dot below.
  await game.sees('乙');
  await game.seesNo('甲');
  expect(chat().getRedShow(channel.private)).toBe(true);
  // Clears the talk that is open. Its partner stays in the list all the same, as the names after
  // the new login show.
  chat().clearScreen(channel.private);
  await game.logInAgain();
  expect(wordsIn(channel.private)).toEqual(['甲']);
  expect(chat().privateArr.map(({ name }) => name)).toEqual(['云鹤', '墨染']);
});

test('blocked players are not heard, and the server can take the lines of one away', async () => {
  playServer();
  const game = await enterGame();
  await hear(game, '咸鱼道人', '代充');
  await hear(game, '小满', '广告');
  expect(wordsIn(channel.world).slice(1)).toEqual(['广告']);
  // The history of the cross-server channel comes as JSON text and by another way than a push, so
  // the block has to work there as well.
  const msg = JSON.stringify(saying(game.player, named('咸鱼道人'), '代充'));
  chat().getKFMsgCall({ chitMsg: [{ msg, addTime: 5 }] });
  expect(wordsIn(channel.crossServer)).not.toContain('代充');
  // This push carries only a player's number. The lines that he has already said must go, not just
  // those still to come.
  game.player.push(10039, { userId: named('小满').userId });
  await game.settle();
  expect(wordsIn(channel.world)).not.toContain('广告');
});

test('lines that come while the player reads older ones are counted, and move nothing', async () => {
  const game = await enterGame();
  for (let i = 0; i < 60; i++) chat().recvScoketMsg(saying(game.player, named('小满'), `第${i}句`), channel.world);
  // Of 60 lines the newest 50 are kept. The channel is full from here on, so one more line also
  // pushes out the oldest.
  expect(chat().linesOf(channel.world)).toHaveLength(50);
  await game.open('ChatControl');
  const { x_list: list } = await game.view('ChatUI');
  list.vScrollBar.value = 1000;
  await game.passTime(100);
  const read = list.content.children[12]!;
  // The distance from the panel's upper edge to the line being read. Its `y` and the scroll value
  // may both change when the oldest line goes, but their difference may not.
  const before = read.y - list.vScrollBar.value;
  await hear(game, '墨染', '新的');
  expect(read.y - list.vScrollBar.value).toBe(before);
  await game.sees('未读信息1条');
  await game.tap('x_weiDuBox');
  await game.seesNo('x_weiDuBox');
});

test('older lines can be reached and read where many talk, and what has come meanwhile stands below them', async () => {
  const game = await enterGame();
  const say = (text: string) => chat().recvScoketMsg(saying(game.player, named('小满'), text), channel.world);
  const textsIn = (list: Node) => game.texts(list).filter((it) => it.startsWith('第'));
  for (let i = 0; i < 50; i++) say(`第${i}句`);
  await game.open('ChatControl');
  await game.passTime(500);
  const { x_list: list } = await game.view('ChatUI');
  const { scaleX } = stage;
  // The finger works in the page's coordinates, so the point in the list is first brought to the
  // stage and then scaled.
  const { x, y } = list.localToGlobal({ x: 300, y: 100 });
  stage.fingerDown(x * scaleX, y * scaleX);
  // From 0 to 300 in steps of 20 makes 16 moves with a new line before each: numbers 50 to 65. The
  // loop further down therefore goes on with 66.
  for (let way = 0; way <= 300; way += 20) {
    say(`第${50 + way / 20}句`);
    await game.passFrame(16);
    // The finger moves down, which pulls older lines into view while new ones keep coming.
    stage.fingerMove(x * scaleX, (y + way) * scaleX);
  }
  stage.fingerUp(x * scaleX, (y + 300) * scaleX);
  // The list runs on for a while after the finger has left it.
  await game.passTime(3000);
  const shown = textsIn(list);
  // These 84 lines are more than the 50 that a channel keeps, so the lines being read would be
  // gone if the limit were applied to the open list at once.
  for (let i = 66; i < 150; i++) say(`第${i}句`);
  await game.passTime(100);
  expect(textsIn(list)).toEqual(shown);
  expect(chat().showRed[channel.world - 1]).toBe(false);
  list.vScrollBar.value = list.vScrollBar.max;
  await game.passTime(100);
  expect(textsIn(list)).toContain('第149句');
});

test('who has read to the end goes on with the oldest line that he has not seen', async () => {
  playServer();
  const game = await enterGame();
  const say = (i: number) => chat().recvScoketMsg(saying(game.player, named('小满'), `第${i}句`), channel.world);
  for (let i = 0; i < 50; i++) say(i);
  await game.open('ChatControl');
  await game.passTime(500);
  const { x_list: list } = await game.view('ChatUI');
  list.vScrollBar.value = 2000;
  await game.passTime(100);
  // A hundred lines come while he reads older ones, so none of the first 50 is among those kept.
  for (let i = 50; i < 150; i++) say(i);
  await game.passTime(100);
  list.vScrollBar.value = list.vScrollBar.max;
  await game.passTime(100);
  expect([game.texts(list).includes('第100句'), list.vScrollBar.value]).toEqual([true, 0]);
});

test('where many talk, the chat is drawn once a frame and kept once a second, and nothing is lost with the page', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  const draw = vi.spyOn(LineList.prototype, 'show');
  const keep = vi.spyOn(localStorage, 'setItem');
  const say = (text: string) => chat().recvScoketMsg(saying(game.player, named('小满'), text), channel.world);
  // Twenty frames of 50 ms make one second with 100 lines. Drawing for each line would give 100
  // calls instead of 20 at most.
  for (let frame = 0; frame < 20; frame++) {
    for (let i = 0; i < 5; i++) say(`第${frame}帧`);
    await game.passFrame(50);
  }
  expect(draw.mock.calls.length).toBeLessThanOrEqual(20);
  // The key ends in the world's channel number, so writes for other channels don't count.
  expect(keep.mock.calls.filter(([key]) => key.includes('ChatMsg1')).length).toBeLessThanOrEqual(1);
  // No time passes between this line and the new login, so the regular write can't have caught it.
  // Leaving must write what is still waiting.
  say('最后一句');
  await game.logInAgain();
  expect(wordsIn(channel.world)).toContain('最后一句');
});

test('a cell that takes another line looks as if it had never shown one', async () => {
  const game = await enterGame();
  const said = (text: string, more = {}) =>
    spokenLine(channel.world, { ...saying(game.player, named('小满'), text), ...more });
  // One line for each look of a cell: short, long, the player's own, a call for help, an emoji, a
  // shared hero, a guild battle, a system line and a time marker.
  const lines = [
    said('好'),
    said('今晚公会战八点集合，'.repeat(6)),
    said('我在', { userId: game.player.userId }),
    said('求助', { isXJMZZhuZhen: 1 }),
    said('{"emojiId":2}'),
    said(shareText({ indexName: '英雄', propName: '洛水仙', propStr: '101:7:1', shuXing: '' }), { isShare: 1 }),
    { ...said(''), userId: 0, sectWar: 'ff0000:我方#ffffff:大胜' },
    systemLine({ text: 'ff0000:青萝#ffffff:登上塔顶' }),
    { time: game.player.now },
  ];
  // Describes a node and its visible descendants by place, size and content. Hidden children are
  // left out, since what they still hold from an earlier line can't be seen.
  const lookOf = (node: Node): unknown[] => {
    const { x, y, width, height, scaleX } = node;
    const shown = node instanceof RichText ? node.markup : node instanceof Image && node.skin;
    return [node.name, x, y, width, height, scaleX, shown, ...node.children.filter((it) => it.visible).map(lookOf)];
  };
  const filled = (cell: ChatListUI, line: ChatListUI['data']) => {
    cell.bindData(line);
    return cell;
  };
  // Nine lines give 81 pairs of before and after. `LineList` hands the cells of vanished lines to
  // new ones in whatever order they come, so each pair can occur.
  for (const before of lines) {
    for (const line of lines) {
      const used = filled(filled(new ChatListUI(), before), line);
      expect(lookOf(used)).toEqual(lookOf(filled(new ChatListUI(), line)));
    }
  }
});

test('whoever speaks sees his line, also when he was reading older ones', async () => {
  const game = await enterGame();
  for (let i = 0; i < 60; i++) chat().recvScoketMsg(saying(game.player, named('小满'), `第${i}句`), channel.world);
  await game.open('ChatControl');
  const { x_list: list, x_input: input } = await game.view('ChatUI');
  list.vScrollBar.value = 1000;
  await game.passTime(100);
  input.text = '我来了';
  await game.tap('x_sendBtn');
  await game.until(() => wordsIn(channel.world).includes('我来了'), 'The line never comes back');
  // The line is in the service before the list has been drawn again, so the scroll value is right
  // only a little later.
  await game.passTime(100);
  expect(list.vScrollBar.value).toBe(list.vScrollBar.max);
});

test("a server's notice is posted once, also over a restart; broken history is skipped", async () => {
  playServer();
  const game = await enterGame();
  await game.logInAgain();
  // The second login brings the notice again, while the first one has been restored from the
  // device. Just one of the two may stand here.
  expect(wordsIn(channel.system)).toEqual(['异界首领每晚 22:00 结算，请文明发言']);
  const before = chat().linesOf(channel.crossServer).length;
  chat().select = channel.crossServer;
  await game.open('ChatControl');
  // The first text breaks off, the second isn't JSON, and only the third can be read. One bad
  // entry must not cost the good ones after it.
  chat().getKFMsgCall({ chitMsg: ['{"text":', '{broken}', '{"text":"好雨"}'].map((msg) => ({ msg, addTime: 5 })) });
  // The 5 comes from `addTime`, because the message itself has no time.
  expect(chat().linesOf(channel.crossServer).slice(before)).toMatchObject([{ text: '好雨', time: 5 }]);
  await game.sees('好雨');
});

test('a big win runs along the top and stands in the chat, where its link survives a restart', async () => {
  playServer();
  const game = await enterGame();
  announceWin('青萝', '封将台', [{ name: '洛水仙', quality: 5 }], { words: '我也要', jumpType: 6 });
  await game.sees('恭喜青萝在封将台获得洛水仙');
  await game.logInAgain();
  // Swallows one jump, so the call can be checked without a view opening.
  const jump = vi.spyOn(getInstance('PackService'), 'jumpView').mockImplementationOnce(() => {});
  chat().select = channel.system;
  await game.open('ChatControl');
  const cell = (await game.view('ChatUI')).x_list.content.children.at(-1);
  // Raises the link's event directly, as a tap on the words would. The 6 expected below is the
  // `jumpType` from the announcement, which has to come through the stored line.
  if (cell instanceof ChatListUI) cell.x_xiTongLab.emit('link', '1');
  expect(jump).toHaveBeenCalledWith(6);
});

test('a shared piece of equipment can be looked at, and keeps nothing of the hero before it', async () => {
  const game = await enterGame();
  // Stands for the attributes of a hero looked at earlier. Opening the equipment must set them
  // back to five zeros.
  chat().showShuxing = [1, 2, 3, 4, 5];
  await game.open('ChatControl');
  await game.tap('x_otherBtn');
  await game.tap('分享');
  await game.tap('装备');
  await game.tap('x_icon');
  await game.tap('x_shareBtn');
  await game.tap('x_shareBox');
  expect((await game.view('PackEquipTipUi')).data.isEnemy).toBe(false);
  expect(chat().showShuxing).toEqual([0, 0, 0, 0, 0]);
});

test('the card of a shared hero shows the power that he has with his owner', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  await game.tap('x_otherBtn');
  await game.tap('分享');
  await game.tap('x_icon');
  await game.tap('x_shareBtn');
  await game.tap('x_shareBox');
  const { heroId } = await game.view('HeroTips');
  // The left side is built from what the shared line carries, the right side is the player's own
  // hero. They agree only if the line carries enough for the power.
  expect(chat().chatHeroInfo?.getPowerStr()).toBe(getInstance('HeroService').getHeroDataById1(heroId)?.getPowerStr());
});

test('who taps two shared heroes quickly sees the first with his own attributes', async () => {
  const game = await enterGame();
  // Keeps the first answer away until the second hero has been asked for as well.
  game.network.lag = 200;
  for (const [heroId, shuXing] of [
    [101, '7:6:5:4:99'],
    [102, '1:1:1:1:1'],
  ] as const)
    chat().shareMsg(game.player.userId, 1, heroId, shareText({ indexName: '', propName: '', propStr: '', shuXing }));
  const { heroId, x_hpLab } = await game.view('HeroTips');
  // The first number of `shuXing` is the life: 7 for hero 101, 1 for hero 102. A 1 here would mean
  // that the second tap had replaced the attributes of the first.
  expect([heroId, x_hpLab.text]).toEqual([101, '生命 7']);
});

test('a muted channel shows a notice in place of its lines, also after a restart', async () => {
  const game = await enterGame();
  await game.open('ChatControl');
  await game.tap('x_otherBtn');
  await game.tap('设置');
  await game.tap('x_chatCheck0');
  await game.tap('保存');
  await game.logInAgain();
  await game.open('ChatControl');
  // Looked for only after the new login, so it proves that the choice was kept and not merely
  // applied.
  await game.sees('该频道已屏蔽');
});

test('the open chat lets the player write as soon as a guild has taken him in, or his level allows it', async () => {
  playServer();
  // Level 20 is above the limit of 5, so at first only the missing guild keeps the player from
  // writing.
  const game = await enterGame({ as: 'beginner', level: 20 });
  chat().select = channel.guild;
  await game.open('ChatControl');
  await game.sees('加入公会后才能在此发言');
  getInstance('GuildListService').getMsg();
  await game.settle();
  getInstance('GuildService').applyJoin(
    getInstance('GuildListService').associationList.find(({ name }) => name === '四海同心盟')!,
  );
  // The guild takes him in during this wait, with the chat open throughout. The notice has to go
  // without the chat being opened again.
  await game.passTime(125_000);
  await game.seesNo('加入公会后才能在此发言');

  const user = getInstance('UserDataModel');
  const level = user.userLv;
  user.userLv = 4;
  chat().selectChannel(channel.world);
  await game.sees('5级以上可以进行发言');
  user.userLv = level;
  // Setting the level alone announces nothing here. This message tells the open chat to look
  // again.
  Message.send(MsgCMD.LEVEL_RISEN);
  await game.seesNo('5级以上可以进行发言');
});

test('a call for help is there after a restart, although the event becomes known after the chat', async () => {
  const game = await enterGame();
  const isOn = vi.spyOn(getInstance('PublicGame2Fun'), 'isXJMZActivity');
  chat().addChatInfo(spokenLine(channel.world, { ...saying(game.player, named('小满'), '求助'), isXJMZZhuZhen: 1 }));
  // From here on the event counts as not running, and `init` loads the kept lines in that state,
  // as after a restart.
  isOn.mockReturnValue(false);
  chat().init();
  // Time markers have no `text` and give false, which matches no words.
  const shown = () =>
    chat()
      .shownLines()
      .map((it) => 'text' in it && it.text);
  expect(shown()).not.toContain('求助');
  isOn.mockRestore();
  // There is no second `init` in between: the line was loaded but held back. It must be sorted out
  // when shown, because sorting it out when loading would lose it for good.
  expect(shown()).toContain('求助');
  await game.settle();
});
