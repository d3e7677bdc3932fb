import type { Bilingual } from "../answers";

/** What an agent answers, one after the other. */
export const agentLines: Bilingual[] = [
  {
    en: "Hello, this is Monika from Zorvik. I'm looking into it.",
    km: "សួស្តី ខ្ញុំឈ្មោះ ម៉ូនីកា ពី Zorvik។ ខ្ញុំកំពុងពិនិត្យមើលជូន។",
  },
  {
    en: "I've asked the driver, who will be with you in five minutes.",
    km: "ខ្ញុំបានសួរអ្នកបើកបរហើយ គាត់នឹងទៅដល់ក្នុងប្រាំនាទីទៀត។",
  },
  {
    en: "You get your delivery fee back. Is there anything else?",
    km: "អ្នកនឹងទទួលបានថ្លៃដឹកជញ្ជូនវិញ។ តើមានអ្វីទៀតទេ?",
  },
];
