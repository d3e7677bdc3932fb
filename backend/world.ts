/** People of Phnom Penh, for every feature to use. Those with a password have an account. */
export const people: {
  id: number;
  first_name: string;
  last_name: string;
  name_km: string;
  phone: string;
  email: string;
  password?: string;
}[] = [
  {
    id: 1,
    first_name: "Sophea",
    last_name: "Chan",
    name_km: "ចាន់ សុភា",
    phone: "12345678",
    email: "sophea@example.com",
    password: "phnompenh",
  },
  {
    id: 2,
    first_name: "Dara",
    last_name: "Sok",
    name_km: "សុខ ដារ៉ា",
    phone: "98765432",
    email: "dara@example.com",
    password: "phnompenh",
  },
];
