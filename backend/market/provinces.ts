/*
 * Turns a text table into the list of provinces, each with a name in English and Khmer and a
 * position. Each line is split at " | " and its last column at the space, and the place in the
 * list becomes the id.
 */
import type { Bilingual } from "../answers";

interface Province {
  id: number;
  name: Bilingual;
  latitude: number;
  longitude: number;
}

const list = `
Phnom Penh | ភ្នំពេញ | 11.5564 104.9282
Siem Reap | សៀមរាប | 13.3618 103.8606
Battambang | បាត់ដំបង | 13.0957 103.2022
Preah Sihanouk | ព្រះសីហនុ | 10.6253 103.5234
Kandal | កណ្ដាល | 11.4838 104.9529
Kampong Cham | កំពង់ចាម | 11.9934 105.4645
Kampot | កំពត | 10.6104 104.1815
Kep | កែប | 10.4829 104.3167
Takeo | តាកែវ | 10.9908 104.7850
Kampong Speu | កំពង់ស្ពឺ | 11.4533 104.5209
Kampong Thom | កំពង់ធំ | 12.7111 104.8887
Kampong Chhnang | កំពង់ឆ្នាំង | 12.2505 104.6667
Pursat | ពោធិ៍សាត់ | 12.5388 103.9192
Banteay Meanchey | បន្ទាយមានជ័យ | 13.5859 102.9737
Prey Veng | ព្រៃវែង | 11.4868 105.3253
Svay Rieng | ស្វាយរៀង | 11.0879 105.7993
Kratie | ក្រចេះ | 12.4881 106.0188
Mondulkiri | មណ្ឌលគិរី | 12.4558 107.1881
Ratanakiri | រតនគិរី | 13.7394 106.9873
Koh Kong | កោះកុង | 11.6153 102.9838`;

export const provinces = list
  .split("\n")
  .filter(Boolean)
  .map((line, index): Province => {
    const [en = "", km = "", place = ""] = line.split(" | ");
    const [latitude = 0, longitude = 0] = place.split(" ").map(Number);
    // Ids count from 1, after blank lines are dropped: Phnom Penh is 1 and Siem Reap 2. A line put
    // in between would shift the ids after it.
    return { id: index + 1, name: { en, km }, latitude, longitude };
  });
