import { FlatList, Text } from 'react-native';

const rows = Array.from({ length: 2000 }, (_, index) => `Row ${index + 1}`);
const height = 64;

export const Rows = () => (
  <FlatList
    data={rows}
    renderItem={({ item }) => <Text style={{ height }}>{item}</Text>}
    getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
    style={{ height: 800 }}
  />
);
