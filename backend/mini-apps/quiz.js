/*
 * Asks a few questions one at a time and then shows the score. `ask` draws a question; a tap on an
 * answer counts it if it is right and calls `ask` with the next index, and past the end `finish`
 * takes over. `points` is the one variable carried from question to question.
 */
import { app, icon, make, say } from "./app.js";

const questions = [
  {
    picture: "💧",
    text: say("Which river turns around once a year?", "ទន្លេណាហូរបញ្ច្រាសម្ដងក្នុងមួយឆ្នាំ?"),
    answers: [say("Tonle Sap", "ទន្លេសាប"), say("Mekong", "មេគង្គ"), say("Bassac", "បាសាក់")],
  },
  {
    picture: "🏛️",
    text: say("What shape is the Central Market?", "ផ្សារធំថ្មីមានរាងដូចអ្វី?"),
    answers: [say("A cross", "ឈើឆ្កាង"), say("A ring", "រង្វង់"), say("A star", "ផ្កាយ")],
  },
  {
    picture: "🛕",
    text: say("Who gave Phnom Penh its hill?", "តើអ្នកណាលើកភ្នំនៅភ្នំពេញ?"),
    answers: [say("Lady Penh", "ដូនពេញ"), say("A king", "ស្ដេច"), say("The river", "ទន្លេ")],
  },
];
// The right answer is the first: each time they lie differently.
const shuffle = (list) => list.toSorted(() => Math.random() - 0.5);

let points = 0;

function show(...content) {
  const close = make(
    "button",
    { onclick: () => app.request("app/close"), aria: { label: say("Close", "បិទ") } },
    "✕",
  );
  document.body.replaceChildren(
    make("header", {}, make("h1", {}, say("City quiz", "ហ្គេមសំណួរ")), close),
    make("main", {}, ...content),
  );
}

function ask(index) {
  const question = questions[index];
  // With three questions, index 3 finds nothing and so ends the quiz.
  if (!question) return finish();
  const answer = (text) =>
    make(
      "button",
      {
        className: "plain",
        onclick: () => {
          // Shuffling sorts a copy, so the question's own first entry is still the right one,
          // wherever its button lies.
          if (text === question.answers[0]) points++;
          ask(index + 1);
        },
      },
      text,
    );
  show(
    make("div", { className: "picture" }, icon(question.picture)),
    make("small", {}, `${index + 1} / ${questions.length}`),
    make("h2", {}, question.text),
    ...shuffle(question.answers).map(answer),
  );
}

function finish() {
  // Built once, so that the page and the shared message say the same, such as "2 of 3 right".
  const result = say(
    `${points} of ${questions.length} right`,
    `ត្រូវ ${points} លើ ${questions.length}`,
  );
  const known = make("p", { className: "soft", role: "status" });
  // The name is requested only on a tap. If none comes, a sentence says so instead. The text goes
  // into `known` in place, so the page isn't redrawn.
  const askName = async () => {
    const { data } = await app.request("request/user");
    known.textContent =
      data?.first_name ?? say("The app keeps your name to itself.", "កម្មវិធីមិនប្រាប់ឈ្មោះអ្នកទេ។");
  };
  show(
    make("div", { className: "picture" }, icon(points > 1 ? "🏆" : "🗺️")),
    make("h2", { style: "text-align: center" }, result),
    make(
      "button",
      { className: "main", onclick: () => app.request("app/share", { message: result }) },
      say("Share the result", "ចែករំលែក"),
    ),
    make("button", { className: "plain", onclick: askName }, say("Put my name on it", "ដាក់ឈ្មោះខ្ញុំ")),
    known,
  );
}

ask(0);
