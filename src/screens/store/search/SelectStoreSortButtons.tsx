import { Icon } from "@/components/pictures/Icon";

import { toSortOptions } from "../filter/filterSet";
import { FilterItem } from "../lists/FilterItem";
import type { SortListing } from "../shared/catalogueRecords";

interface Props {
  options?: SortListing | null;
  selected?: string;
  /** With nothing when the chosen one was pressed again. */
  onSelect(field: string | undefined): void;
}

/** Ways to sort, for a row of chips. */
export const SelectStoreSortButtons = ({ options, selected, onSelect }: Props) =>
  toSortOptions(options).map(({ field, title }) => (
    <FilterItem
      key={field}
      title={title}
      icon={<Icon set="MaterialCommunityIcons" name="sort" size={16} />}
      selected={field === selected}
      onPress={() => onSelect(field === selected ? undefined : field)}
    />
  ));
