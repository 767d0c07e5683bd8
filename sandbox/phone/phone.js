/**
 * Stands in for the phone app around the page. It logs the player in, takes their money, and writes to the console what
 * else the game wants of it. F2 shows the button of the developers' console on the main screen.
 */
/** How many ms the login takes after the game has loaded, so that the game has to wait for it. */
const PAUSE = 400;

window.nativeHost = {
  getNativeFun(message) {
    const [name, ...values] = message.split('=');
    if (name === 'pay') askToPay(values);
    else if (name !== 'login') console.info('📱', message);
    if (name === 'loadComplete') setTimeout(logIn, PAUSE);
  },
};

const account = new URLSearchParams(location.search).get('account') ?? 'guest';

function logIn() {
  window.javaNativeFun(`sendTokens_sandbox_${account}`);
}

const tell = (what, message) =>
  fetch(`/sandbox/${what}`, { method: 'POST', body: JSON.stringify(message) });

/** In yuan. It is enough for everything that is sold. */
const TOP_UP = 648;

/**
 * The fields of an order come in the order of the page's `ORDER_FIELDS`. One edition has no orders, but a balance to
 * fill. Other channels give the fields other names, which the page leaves out.
 */
function askToPay([order, , , , , money, , , goods]) {
  if (window.Main.is_YN)
    ask(`充值　¥${TOP_UP}`, async () => {
      await tell('console', { account, line: `addItem|[recharge_amount:0:${TOP_UP}]` });
      window.Main.buyItem();
    });
  else if (order === 'undefined') ask('支付刚才的订单', () => tell('pay', { account }));
  else ask(`${goods}　¥${money}`, () => tell('pay', { order }));
}

function ask(question, pay) {
  const dialog = document.body.appendChild(document.createElement('dialog'));
  dialog.appendChild(document.createElement('p')).textContent = question;
  for (const choice of ['支付', '取消']) {
    const button = dialog.appendChild(document.createElement('button'));
    button.textContent = choice;
    button.onclick = () => {
      if (choice === '支付') pay();
      dialog.remove();
    };
  }
  dialog.showModal();
}

addEventListener('keydown', ({ key }) => {
  if (key !== 'F2') return;
  const show = (part) => {
    if (part.name === 'ssBtn') part.visible = !part.visible;
    else part.children?.forEach(show);
  };
  show(window.Main.app.stage);
});
