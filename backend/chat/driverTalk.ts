/*
 * Holds the fixed bilingual lines that a driver says in the chat, and chooses one as the reply to
 * each customer message. A file gets a reply by its kind, a text by the first pattern that matches
 * it, and the rest take turns through a short list. The same lines are gathered for the
 * translation route, which finds them by their exact text, so a new line has to be in that
 * collection too or it comes back untranslated.
 */
import type { Bilingual } from "../answers";

const line = (en: string, km: string): Bilingual => ({ en, km });

/** How a driver begins. */
export const greetings = [
  line("Hello! I'm your driver, and on my way.", "សួស្តី! ខ្ញុំជាអ្នកបើកបររបស់អ្នក កំពុងធ្វើដំណើរទៅហើយ។"),
  line("There is some traffic near Central Market.", "មានការស្ទះចរាចរណ៍បន្តិច នៅជិតផ្សារធំថ្មី។"),
];

export const arrival = line("I'm here, next to the noodle cart.", "ខ្ញុំមកដល់ហើយ នៅក្បែររទេះគុយទាវ។");

/** What a driver answers to a message that has one of the words. */
const answers: [words: RegExp, answer: Bilingual][] = [
  [
    /where|ឯណា|ណាហើយ|哪/i,
    line("I'm on Street 310, about five minutes away.", "ខ្ញុំនៅផ្លូវ ៣១០ ប្រហែលប្រាំនាទីទៀតដល់។"),
  ],
  [/how long|when|minute|ពេលណា|នាទី|多久/i, line("Ten minutes at most.", "យ៉ាងយូរបំផុតដប់នាទី។")],
  [
    /gate|door|house|wait|outside|ខ្លោងទ្វារ|ផ្ទះ|ចាំ/i,
    line("I see the gate. Please come out in two minutes.", "ខ្ញុំឃើញខ្លោងទ្វារហើយ។ សូមចេញមកក្នុងពីរនាទីទៀត។"),
  ],
  [/change|cash|riel|dollar|លុយ|អាប់|钱/i, line("I have change for $20.", "ខ្ញុំមានលុយអាប់សម្រាប់ ២០ ដុល្លារ។")],
  [/thank|អរគុណ|谢/i, line("You're welcome!", "មិនអីទេ!")],
  [/hello|hi\b|សួស្តី|你好/i, line("Hello! See you soon.", "សួស្តី! ជួបគ្នាឆាប់ៗនេះ។")],
];

const others = [
  line("All right.", "បាទ យល់ហើយ។"),
  line("Got it. I'll call you when I'm there.", "ខ្ញុំដឹងហើយ។ ដល់ហើយ ខ្ញុំនឹងទូរសព្ទទៅអ្នក។"),
  line("No problem.", "គ្មានបញ្ហាទេ។"),
];

const toFiles = {
  image: line("Thanks for the picture, now I know the place.", "អរគុណសម្រាប់រូបថត ឥឡូវខ្ញុំស្គាល់កន្លែងហើយ។"),
  audio: line("I've listened to it. All clear.", "ខ្ញុំបានស្តាប់ហើយ។ យល់ច្បាស់។"),
};

/** @param count How much the driver has said already. */
export function answerTo({ message, type }: { message?: string; type: string }, count: number) {
  // Takes the part before the slash, so "image/png" gives "image".
  const [kind] = type.split("/");
  if (kind === "image" || kind === "audio") return toFiles[kind];
  // The first match wins: "Where is the gate?" gets the street, not the gate. A missing message
  // counts as empty and matches none of the patterns.
  const known = answers.find(([words]) => words.test(message ?? ""))?.[1];
  // With three lines, a count of 4 gives the second one.
  return known ?? others[count % others.length]!;
}

/** All that the platform can translate, and is sure to meet. */
export const phrases = [
  ...greetings,
  arrival,
  ...answers.map(([, answer]) => answer),
  ...others,
  ...Object.values(toFiles),
];
