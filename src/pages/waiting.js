// Stands in the head of every page by itself, and in old JavaScript: when the program doesn't come or can't be read,
// nobody else can say so. docs/nginx.conf names this text by its hash.

function sayWhy(reason, note) {
  clearTimeout(slow);
  function element(tag, style, text) {
    var made = document.createElement(tag);
    made.style.cssText = style;
    made.textContent = text;
    return made;
  }
  function tryAgain() {
    location.reload();
  }
  // The game removes the box when it begins.
  var box = document.getElementById('parentBox');
  if (!box) return;
  var card = element(
    'div',
    'max-width:80vw;box-sizing:border-box;padding:20px 24px;border-radius:14px;background:#0f2336d9;color:#fffaf0;text-align:center;font:20px/1.5 sans-serif;text-shadow:none;pointer-events:auto',
    reason,
  );
  card.appendChild(element('div', 'font-size:16px;color:#9cc6d1', note));
  var button = element(
    'button',
    'margin-top:14px;padding:10px 32px;border:2px solid #7e4819;border-radius:15px;background:#fbdf94;color:#7e4819;font:bold 20px sans-serif',
    '再试一次',
  );
  button.onclick = tryAgain;
  card.appendChild(button);
  box.textContent = '';
  box.appendChild(card);
}

function sayThatBrowserIsOld() {
  sayWhy('当前浏览器无法运行游戏', '请换用新版浏览器');
}
function lookAtError(event) {
  if (event.target.type === 'module') sayWhy('游戏程序下载失败', '请检查网络后重试');
  else if (event.error instanceof SyntaxError) sayThatBrowserIsOld();
}
function lookAtBrowser() {
  if (!('noModule' in document.createElement('script'))) sayThatBrowserIsOld();
}

// The phone app around the page reads these two.
window.screenOrientation = 'sensor_portrait';
window.sound20221221 = true;

// Any other message says more, and so stops this one.
var slow = setTimeout(sayWhy, 20000, '网络较慢，仍在加载…', '');
addEventListener('load', lookAtBrowser);
// In the capture phase, because the error of a script that can't be loaded doesn't bubble.
addEventListener('error', lookAtError, true);
