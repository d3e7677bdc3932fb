/*
 * Runs the courier's pages: a form to send a parcel, a confirmation and a list of deliveries.
 * State lives in module variables, and each page is a function that rebuilds the body from them,
 * so a change is stored first and then drawn. `page` holds the current page function and decides
 * what Back does and whether a late answer to the list may still draw. Sending records the
 * delivery on the server, then asks the app to take the payment for its id.
 */
import { app, icon, make, say } from "./app.js";

const sizes = [
  { icon: "✉️", name: say("Letter", "សំបុត្រ"), price: 1 },
  { icon: "📦", name: say("Box", "ប្រអប់"), price: 1.5 },
  { icon: "🧳", name: say("Large", "ធំ"), price: 2.75 },
];
const ways = [
  {
    icon: "📱",
    name: "Mekong Pay",
    method: { provider: { value: "mekong", label: "Mekong Pay" } },
  },
  {
    icon: "💳",
    name: say("Card", "កាត"),
    method: {
      card: {
        id: 11,
        card_type: "visa",
        ctid: "demo",
        payment_type: "mekong-card",
        pwt: "demo",
        pin_require: true,
      },
    },
  },
];

const address = (place) => place?.address ?? "";
/**
 * The form's state, started from the app's parameters or location. `size` and `way` hold the very
 * objects from the lists above, because the buttons find the chosen one with ===; a copy would
 * leave none pressed.
 */
const parcel = {
  // Of a reward that is to be fetched.
  reference: app.params?.pickup_ref_code || undefined,
  from: app.params?.pickup_address_name || address(app.location),
  to: "",
  receiver: "",
  label: "",
  size: sizes[1],
  way: ways[0],
};
const { data: user } = await app.request("request/user");
const canPay = app.supported.includes("payment/pay");
/**
 * A function, not a name: it is called to draw and compared to tell where the person is. A trip id
 * leads to the list too.
 */
let page = app.params?.screen === "history-list" || app.params?.trip_id ? showHistory : showForm;
let isSending = false;
let problem = "";
/** Recorded, but not paid yet. */
let unpaid;
/** What was sent, as it was last seen. */
let sent;

const money = (price) => `$${price.toFixed(2)}`;
/**
 * With a body it posts, without one it gets. The JSON is read before the status is checked,
 * because the message of a refusal is in it and becomes the error that `send` shows.
 */
const call = async (body) => {
  const answer = await fetch("/mini-apps/courier/deliveries", {
    method: body ? "POST" : "GET",
    headers: {
      Authorization: `Bearer ${app.token}`,
      "Accept-Language": app.locale,
      ...(body && { "Content-Type": "application/json" }),
    },
    body: body && JSON.stringify(body),
  });
  const { data, message } = await answer.json();
  if (!answer.ok) throw new Error(message);
  return data;
};

/** Shows a page: its title and its content below that. */
function show(title, ...content) {
  const back = make("button", { onclick: goBack, aria: { label: say("Back", "ត្រឡប់ក្រោយ") } }, "←");
  const history = make(
    "button",
    { onclick: () => open(showHistory), aria: { label: say("Deliveries", "អីវ៉ាន់ដែលបានផ្ញើ") } },
    icon("🧾"),
  );
  const header = make("header", {}, back, make("h1", {}, title), page === showForm ? history : "");
  document.body.replaceChildren(header, make("main", {}, ...content));
}

function open(next) {
  // Set before drawing, since `show` looks at `page` to decide on the history button.
  page = next;
  page();
}

function goBack() {
  // The form is the first page, so Back there is passed to the app. From elsewhere it returns to
  // the form, whose values are still in `parcel`.
  if (page === showForm) app.request("app/nav-back");
  else open(showForm);
}
addEventListener("app/android-back", goBack);
addEventListener("app/message-opened", ({ detail }) => {
  if (detail?.screen === "history-list") open(showHistory);
});

const row = (picture, label, value, hint, onclick) =>
  make(
    "button",
    { className: "row", onclick, disabled: isSending },
    icon(picture),
    make("span", {}, make("small", {}, label), value || make("span", { className: "soft" }, hint)),
    make("span", { className: "soft" }, "›"),
  );

const choices = (label, options, field, describe) =>
  make(
    "div",
    { className: "choices", role: "group", aria: { label } },
    ...options.map((option) =>
      make(
        "button",
        {
          onclick: () => change({ [field]: option }),
          aria: { pressed: parcel[field] === option },
          disabled: isSending,
        },
        icon(option.icon),
        option.name,
        describe ? make("small", {}, describe(option)) : "",
      ),
    ),
  );

function change(fields) {
  Object.assign(parcel, fields);
  // A recorded delivery holds the old places and price, so a change to those drops it and the next
  // send records a new one. Another way to pay keeps it, as the same id can be paid differently.
  if (!("way" in fields)) unpaid = undefined;
  problem = "";
  showForm();
}

async function pickPlace(field) {
  const { data } = await app.request("app/select-address", { allowsAddingNew: false });
  if (data) change({ [field]: address(data) });
}

async function pickReceiver() {
  const { data, error } = await app.request("app/select-contact");
  if (data) change({ receiver: `${data.contact.name} ${data.selectedPhone.number}`.trim() });
  else if (error) fail(error);
}

async function scanLabel() {
  const { data } = await app.request("app/scan-qr");
  if (data) change({ label: data.data });
}

function fail({ errors, message }) {
  problem = errors?.[0] ?? message;
  showForm();
}

async function send() {
  const { reference, from, to, receiver, size, way } = parcel;
  isSending = true;
  problem = "";
  // Redraws with the rows, choices and main button disabled, so a second tap can't send again
  // while this one waits.
  showForm();
  try {
    // Only the first try records the delivery. If the payment then fails, `unpaid` stays, and the
    // next tap pays for the same id instead of recording a second parcel.
    unpaid ??= await call({ reference, from, to, receiver, price: size.price });
    // Kept apart, because `unpaid` is cleared before the confirmation reads it.
    const delivery = unpaid;
    const { data, error } = await app.pay({
      ...way.method,
      order_id: delivery.id,
      trans_type: "courier",
    });
    // Comes before any drawing, or the form would return with its buttons disabled.
    isSending = false;
    if (data) {
      unpaid = undefined;
      // The wrapper carries the delivery. As `page` it equals neither the form nor the list, so
      // Back goes to the form.
      open(() => showDone(delivery));
    } else fail(error ?? { message: say("It isn't paid yet.", "មិនទាន់បង់ប្រាក់ទេ។") });
  } catch (error) {
    isSending = false;
    fail(error);
  }
}

function showForm() {
  const { from, to, receiver, label, size } = parcel;
  const name = user?.first_name;
  show(
    name ? say(`Where to, ${name}?`, `ដឹកទៅណា ${name}?`) : say("Courier", "ដឹកអីវ៉ាន់"),
    make(
      "div",
      { className: "card", style: "padding-block: 4px" },
      row("📍", say("From", "ពី"), from, say("Choose a place", "ជ្រើសទីតាំង"), () => pickPlace("from")),
      row("🏠", say("To", "ទៅ"), to, say("Choose a place", "ជ្រើសទីតាំង"), () => pickPlace("to")),
      row(
        "📞",
        say("Receiver", "អ្នកទទួល"),
        receiver,
        say("Choose a contact", "ជ្រើសលេខទូរសព្ទ"),
        pickReceiver,
      ),
      row(
        "🏷️",
        say("Label", "ស្លាក"),
        label,
        say("Scan it, if there is one", "ស្កេន បើមាន"),
        scanLabel,
      ),
    ),
    choices(say("Size", "ទំហំ"), sizes, "size", ({ price }) => money(price)),
    canPay ? choices(say("Pay with", "បង់តាម"), ways, "way") : "",
    problem ? make("p", { role: "alert" }, problem) : "",
    make(
      "button",
      { className: "main", onclick: send, disabled: isSending || !from || !to || !receiver },
      isSending ? "…" : `${say("Send for", "ផ្ញើ")} ${money(size.price)}`,
    ),
  );
}

function showDone({ id, rider, to }) {
  const message = say(`Parcel ${id} is on its way to ${to}.`, `អីវ៉ាន់ ${id} កំពុងដឹកទៅ ${to}។`);
  show(
    say("On its way", "កំពុងដឹក"),
    make("div", { className: "picture" }, icon("🛵")),
    make("p", { className: "card" }, message, make("small", {}, make("br"), rider)),
    make(
      "button",
      {
        className: "plain",
        onclick: () =>
          app.request("app/share", { title: say("Your parcel", "អីវ៉ាន់របស់អ្នក"), message }),
      },
      say("Tell the receiver", "ប្រាប់អ្នកទទួល"),
    ),
    make(
      "button",
      { className: "plain", onclick: () => app.request("app/open-chat", { tags: ["courier"] }) },
      say("Help", "ជំនួយ"),
    ),
    make(
      "button",
      { className: "main", onclick: () => app.request("app/close") },
      say("Done", "រួចរាល់"),
    ),
  );
}

/** The app's own parcels have screens there, where they are followed, cancelled and sent off. */
const openParcel = ({ request_id, isRunning }) =>
  app.request(
    "app/navigate",
    isRunning
      ? { screen: "ExpressOrderTrackingScreen", params: { historyItem: { request_id } } }
      : { screen: "RidersDetailScreen", params: { data: { request_id } } },
  );

function entry(delivery) {
  const { id, to, receiver, price, state, request_id } = delivery;
  const content = [
    icon("📦"),
    make("span", {}, to, make("small", {}, [id, receiver, state].filter(Boolean).join(" · "))),
    money(price),
  ];
  // Without a `request_id` there is no parcel to open in the app, so the row is plain and not a
  // button.
  if (!request_id) return make("div", { className: "row" }, ...content);
  const more = make("span", { className: "soft" }, "›");
  const onclick = () => openParcel(delivery);
  return make("button", { className: "row", onclick }, ...content, more);
}

/** What was sent, as far as it is known yet. */
function drawHistory(hasFailed = false) {
  // `sent` has three states: undefined before the first answer, when no list or hint shows; empty;
  // or filled. After a failure the list last seen stays below the alert.
  const content = [];
  if (hasFailed)
    content.push(
      make(
        "p",
        { role: "alert" },
        say("Your deliveries can't be loaded.", "មិនអាចបង្ហាញអីវ៉ាន់របស់អ្នកបានទេ។"),
      ),
      make("button", { className: "plain", onclick: showHistory }, say("Try again", "ព្យាយាមម្ដងទៀត")),
    );
  if (sent?.length)
    content.push(
      make("div", { className: "card", style: "padding-block: 4px" }, ...sent.map(entry)),
    );
  else if (sent)
    content.push(
      make("p", { className: "soft" }, say("You haven't sent anything yet.", "អ្នកមិនទាន់ផ្ញើអ្វីទេ។")),
    );
  show(say("Deliveries", "អីវ៉ាន់ដែលបានផ្ញើ"), ...content);
}

/**
 * Draws at once with what is known, then again with the answer. A failed call gives undefined, so
 * `sent` keeps its old value.
 */
async function showHistory() {
  drawHistory();
  const answer = await call().catch(() => undefined);
  sent = answer ?? sent;
  // Whoever has left the list meanwhile isn't pulled back to it.
  if (page === showHistory) drawHistory(!answer);
}
// A parcel may have been cancelled or sent off meanwhile.
addEventListener("app/screen-focus", () => {
  if (page === showHistory) void showHistory();
});

// Stands last, because the pages use constants such as `row` and `choices`, which can't be read
// before their lines have run.
page();
